using Ironwake.Data.Models;
using Ironwake.Engine.Input;
using Ironwake.UI;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Hotkeys;

/// <summary>Looks the player's keys over in each tick, while the filter permits it.</summary>
public sealed class HotkeyDetector : IHotkeyDetector
{
    private static readonly Hotkey[] AllHotkeys = Enum.GetValues<Hotkey>();

    private readonly HotkeysModel _hotkeyList;
    private readonly IInput _input;
    private readonly IUpdater _updater;
    private readonly IBroadcastingFilter _filter;

    public HotkeyDetector(HotkeysModel hotkeyList, IInput input, IUpdater updater, IBroadcastingFilter filter)
    {
        _hotkeyList = hotkeyList;
        _input = input;
        _updater = updater;
        _filter = filter;
        _updater.Updated += OnUpdated;
    }

    public event EventHandler<Hotkey>? Released;

    public void DisposeManagedState() => _updater.Updated -= OnUpdated;

    private void OnUpdated(object? sender, EventArgs e)
    {
        if (!_filter.IsMatch)
            return;

        foreach (Hotkey hotkey in AllHotkeys)
        {
            KeyCode key = _hotkeyList.FindKey(hotkey);
            if (key != KeyCode.None && _input.GetKeyUp(key))
                Released?.Invoke(this, hotkey);
        }
    }
}

/// <summary>Tells which hotkeys the player has used.</summary>
public interface IHotkeyDetector : IManagedDisposable
{
    /// <summary>Raised when a key is let go, once for each hotkey that it stands for, in their order.</summary>
    event EventHandler<Hotkey>? Released;
}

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
