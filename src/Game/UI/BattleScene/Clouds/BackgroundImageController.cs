using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.Fetchers.Sprites;

namespace Ironwake.UI.BattleScene.Clouds;

/// <summary>Shows the skyline of a level. It stands on its parent's origin, in the colour of the sky's template.</summary>
public sealed class BackgroundImageController : SceneComponent
{
    private const string BACKGROUND_FOLDER = "Assets/Resources_moved/Sprites/Skies/Backgrounds/";

    public required SpriteRenderer Background { get; init; }

    /// <summary>Hides the object if the level has an open horizon.</summary>
    public async Task InitialiseAsync(BackgroundImageStats stats)
    {
        SceneObject.IsActive = stats.SpriteName is not null;
        if (stats.SpriteName is null)
            return;

        Show(await SpriteFetcher.GetSpriteAsync($"{BACKGROUND_FOLDER}{stats.SpriteName}.png"));
    }

    public void Show(Sprite skyline)
    {
        Background.Sprite = skyline;
        Transform.LocalPosition = new Vector3(0, -skyline.Area.Y, 0);
    }
}
