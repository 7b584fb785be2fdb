using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.Platform;

/// <summary>Fits its rectangle, once, into the part of the screen that nothing of the device covers.</summary>
public sealed class SafeAreaUI : Element
{
    protected override void OnCreated()
    {
        GameScreen screen = GameHost.Current.Screen;
        RectTransform.SetAnchors(screen.SafeArea.Min / screen.Size, screen.SafeArea.Max / screen.Size);
    }
}
