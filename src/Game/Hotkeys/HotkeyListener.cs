using Ironwake.UI;
using Ironwake.Utils;

namespace Ironwake.Hotkeys;

/// <summary>Gives some hotkeys their meaning. It works the display's own controls, so a key does what a tap does.</summary>
public abstract class HotkeyListener : IManagedDisposable
{
    private readonly IHotkeyDetector _hotkeyDetector;
    private readonly Dictionary<Hotkey, Action> _actions = [];

    protected HotkeyListener(IHotkeyDetector hotkeyDetector)
    {
        _hotkeyDetector = hotkeyDetector;
        _hotkeyDetector.Released += OnReleased;
    }

    public void DisposeManagedState() => _hotkeyDetector.Released -= OnReleased;

    protected void Bind(Hotkey hotkey, Action action) => _actions.Add(hotkey, action);

    /// <summary>A button that is switched off ignores its key too, or the player could pause a lesson for good.</summary>
    protected void Bind(Hotkey hotkey, IButton button, Action click) => Bind(hotkey, () =>
    {
        if (button is not ITogglable { Enabled: false })
            click();
    });

    private void OnReleased(object? sender, Hotkey hotkey) => _actions.GetValueOrDefault(hotkey)?.Invoke();
}
