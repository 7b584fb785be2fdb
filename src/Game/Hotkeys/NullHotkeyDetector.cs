namespace Ironwake.Hotkeys;

/// <summary>For a device without a keyboard.</summary>
public sealed class NullHotkeyDetector : IHotkeyDetector
{
    public event EventHandler<Hotkey>? Released
    {
        add { }
        remove { }
    }

    public void DisposeManagedState() { }
}
