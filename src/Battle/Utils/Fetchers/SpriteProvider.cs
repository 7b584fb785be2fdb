using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Utils.Fetchers;

/// <summary>Finds the frames in which an aircraft turns.</summary>
public static class SpriteProvider
{
    private const string AircraftFolder = "Assets/Resources_moved/Sprites/Buildables/Units/Aircraft/";
    private const string FileExtension = ".png";

    /// <summary>The frames of an aircraft, the highest number first.</summary>
    public static async Task<IReadOnlyList<Sprite>> GetAircraftSpritesAsync(PrefabKeyName aircraft)
    {
        IReadOnlyList<Sprite> sheet =
            await SpriteFetcher.GetMultiSpritesAsync(AircraftFolder + GetSheetName(aircraft) + FileExtension);
        return [.. sheet.Reverse()];
    }

    /// <summary>The frames in the order that an aircraft's template asks for, if it asks for one that can be.</summary>
    /// <param name="order">The places of all frames, each once, or nothing to keep the order.</param>
    /// <param name="owner">Who asks, for the warning.</param>
    public static IReadOnlyList<Sprite> ApplySpriteOrderOverride(
        IReadOnlyList<Sprite> sprites, IReadOnlyList<int> order, string owner)
    {
        if (order.Count == 0)
            return sprites;
        if (order.Count != sprites.Count)
        {
            Log.Warning(
                $"Sprite order override count mismatch for {owner}: override count={order.Count}, sprite count={sprites.Count}. "
                + "Using default order.");
            return sprites;
        }

        HashSet<int> unused = [.. Enumerable.Range(0, sprites.Count)];
        for (int slot = 0; slot < order.Count; slot++)
        {
            if (unused.Remove(order[slot]))
                continue;

            Log.Warning($"Invalid sprite order override for {owner} at slot {slot} (index={order[slot]}). Using default order.");
            return sprites;
        }

        return [.. order.Select(place => sprites[place])];
    }

    private static string GetSheetName(PrefabKeyName aircraft) => aircraft switch
    {
        PrefabKeyName.Unit_Bomber => "bomber",
        PrefabKeyName.Unit_Fighter => "fighter",
        PrefabKeyName.Unit_Gunship => "gunship",
        PrefabKeyName.Unit_SteamCopter => "SteamCopter",
        PrefabKeyName.Unit_StratBomber => "StratBomber",
        PrefabKeyName.Unit_SpyPlane => "SpyPlane",
        PrefabKeyName.Unit_MissileFighter => "MissileFighter",
        _ => throw new ArgumentException($"PrefabKeyName '{aircraft}' is not an Aircraft!", nameof(aircraft)),
    };
}

/// <summary>Finds pictures by address, such as "Assets/Resources_moved/Sprites/Skies/Moon.png".</summary>
public static class SpriteFetcher
{
    public static Task<Sprite> GetSpriteAsync(string address) =>
        AssetFetching.GetAsync<Sprite>(address, "sprite for path");

    /// <summary>All frames of a sheet, by rising number.</summary>
    public static Task<IReadOnlyList<Sprite>> GetMultiSpritesAsync(string address) =>
        AssetFetching.GetAsync<IReadOnlyList<Sprite>>(address, "sprites for path");
}
