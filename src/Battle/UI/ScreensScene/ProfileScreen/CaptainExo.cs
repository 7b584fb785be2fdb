using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.UI.ScreensScene.ProfileScreen;

/// <summary>A captain as menus and battles show one.</summary>
public sealed class CaptainExo(string captainName) : Prefab
{
    public CaptainExo() : this("") { }

    /// <summary>The portrait.</summary>
    public Sprite? CaptainExoImage { get; set; }

    /// <summary>A battle gives the enemy's captain the enemy's name.</summary>
    public string CaptainName
    {
        get;
        set
        {
            Log.Information($"Setting captainName to: {value}");
            field = value;
        }
    } = captainName;

    public string NameKeyBase => CaptainName;
}
