using Ironwake.Engine;
using Ironwake.Engine.Input;

namespace Ironwake.Utils.Debugging;

/// <summary>F4 clears the picture of display and cursor.</summary>
public sealed class KeyboardCheater(Cheater cheater) : CheaterBase
{
    protected override void OnFrame()
    {
        if (!GameHost.Current.Input.WasReleased(KeyCode.F4))
            return;

        cheater.ToggleUI();
        cheater.ToggleCursor();
    }
}
