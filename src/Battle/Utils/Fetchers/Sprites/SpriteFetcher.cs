using Ironwake.Engine.Drawing;

namespace Ironwake.Utils.Fetchers.Sprites;

/// <summary>Finds pictures by address, such as "Assets/Resources_moved/Sprites/Skies/Moon.png".</summary>
public static class SpriteFetcher
{
    public static Task<Sprite> GetSpriteAsync(string address) =>
        AssetFetching.GetAsync<Sprite>(address, "sprite for path");

    /// <summary>All frames of a sheet, by rising number.</summary>
    public static Task<IReadOnlyList<Sprite>> GetMultiSpritesAsync(string address) =>
        AssetFetching.GetAsync<IReadOnlyList<Sprite>>(address, "sprites for path");
}
