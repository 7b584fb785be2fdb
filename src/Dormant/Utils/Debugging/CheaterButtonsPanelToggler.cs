using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Utils.Debugging;

/// <summary>F3, or four fingers, show and hide a panel of cheat buttons. Where the toggler goes, the panel goes too.</summary>
public sealed class CheaterButtonsPanelToggler(SceneObject cheaterButtonsPanel) : CheaterBase
{
    private const float DebounceTimeInS = 1;
    private const int NumOfContactPoints = 4;

    private readonly Debouncer _debouncer = new(TimeIW.Instance.RealTimeSinceGameStartProvider, DebounceTimeInS);

    public void ToggleCheatersUI() => cheaterButtonsPanel.IsActive = !cheaterButtonsPanel.IsActive;

    protected override void OnFrame()
    {
        InputState input = GameHost.Current.Input;
        if (input.Touches.Count == NumOfContactPoints || input.WasReleased(KeyCode.F3))
            _debouncer.Debounce(ToggleCheatersUI);
    }

    protected override void OnGone() => cheaterButtonsPanel.Destroy();
}
