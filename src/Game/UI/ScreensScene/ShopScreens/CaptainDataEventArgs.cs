using Ironwake.Data;
using Ironwake.Engine.Drawing;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>The captain whose tile was clicked.</summary>
public sealed class CaptainDataEventArgs(CaptainData captainData, Sprite? captainImage) : EventArgs
{
    public CaptainData CaptainData { get; } = captainData;

    public Sprite? CaptainImage { get; } = captainImage;
}
