using Ironwake.Utils;

namespace Ironwake.Hotkeys;

/// <summary>Tells which hotkeys the player has used.</summary>
public interface IHotkeyDetector : IManagedDisposable
{
    /// <summary>Raised when a key is let go, once for each hotkey that it stands for, in their order.</summary>
    event EventHandler<Hotkey>? Released;
}
