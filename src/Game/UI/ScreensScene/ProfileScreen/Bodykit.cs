using Ironwake.Engine.Drawing;

namespace Ironwake.UI.ScreensScene.ProfileScreen;

/// <summary>A skin for one hull.</summary>
public sealed class Bodykit : Prefab
{
    public Sprite? BodykitImage { get; set; }

    /// <summary>The hull that the skin fits.</summary>
    public HullType CruiserType { get; set; } = HullType.None;
}
