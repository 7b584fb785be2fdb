using Ironwake.Data;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>The captain whose tile was clicked.</summary>
public sealed class CaptainDataEventArgs(CaptainData captainData) : EventArgs
{
    public CaptainData CaptainData { get; } = captainData;
}
