using Ironwake.Engine.Drawing;

namespace Ironwake.UI.ScreensScene.ProfileScreen;

/// <summary>A captain as menus and battles show one.</summary>
public sealed class CaptainExo : Prefab
{
    public Sprite? CaptainExoImage { get; set; }

    /// <summary>A battle gives the enemy's captain the enemy's name.</summary>
    public string CaptainName { get; set; } = "";
}
