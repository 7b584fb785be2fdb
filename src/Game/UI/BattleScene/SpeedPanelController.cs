using Ironwake.Data;
using Ironwake.Tutorial.Highlighting;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.BattleScene;

/// <summary>The buttons for the battle's speed. Only a skirmish always shows the one that pauses; elsewhere it is the sign that the pause key was pressed.</summary>
public sealed class SpeedPanelController : Highlightable
{
    public required GameSpeedButton SlowMotion { get; init; }

    public required GameSpeedButton NormalSpeed { get; init; }

    public required GameSpeedButton FastForward { get; init; }

    public required GameSpeedButton Pause { get; init; }

    public SpeedComponents Initialise(SingleSoundPlayer soundPlayer, IBroadcastingFilter enabledFilter)
    {
        GameSpeedButton[] buttons = [SlowMotion, NormalSpeed, FastForward, Pause];
        foreach (GameSpeedButton button in buttons)
            button.Initialise(soundPlayer, enabledFilter, TimeIW.Instance);

        Pause.IsHiddenUnlessSelected = ApplicationModel.Mode != GameMode.Skirmish;
        return new SpeedComponents(this, new ToggleButtonGroup(buttons, NormalSpeed), SlowMotion, NormalSpeed, FastForward, Pause);
    }

    /// <summary>The battle's speed must not outlast its scene.</summary>
    protected override void OnGone() => TimeIW.Instance.TimeScale = 1;
}

/// <summary>The speed buttons, for hotkeys, the tutorial and the battle's end.</summary>
public sealed record SpeedComponents(
    IHighlightable SpeedButtonPanel,
    ToggleButtonGroup SpeedButtonGroup,
    GameSpeedButton SlowMotionButton,
    GameSpeedButton NormalSpeedButton,
    GameSpeedButton FastForwardButton,
    GameSpeedButton PauseButton);

/// <summary>Lets the battle run at its speed while it is the chosen one.</summary>
public sealed class GameSpeedButton : CanvasGroupButton, IButton
{
    private const float DEFAULT_TIME_SCALE = 1;

    private ITime _time = null!;

    public required float TimeScale { get; init; }

    /// <summary>Holds for a hidden button too.</summary>
    public new bool IsSelected
    {
        get;
        set
        {
            base.IsSelected = field = value;
            _time.TimeScale = value ? TimeScale : DEFAULT_TIME_SCALE;
            IsVisible = value || !IsHiddenUnlessSelected;
        }
    }

    public bool IsHiddenUnlessSelected
    {
        get;
        set
        {
            field = value;
            IsVisible = IsSelected || !value;
        }
    }

    public void Initialise(SingleSoundPlayer soundPlayer, IBroadcastingFilter enabledFilter, ITime time)
    {
        Initialise(soundPlayer);
        _time = time;
        IsSelected = false;
        _ = new FilterToggler(enabledFilter, this);
    }

    /// <summary>Does what a click does, also while the button is hidden or switched off.</summary>
    public void TriggerClick() => OnPointerClick(default);
}

/// <summary>Keeps the button that was clicked last the chosen one.</summary>
public sealed class ToggleButtonGroup
{
    private readonly GameSpeedButton _defaultButton;

    public ToggleButtonGroup(IEnumerable<GameSpeedButton> buttons, GameSpeedButton defaultButton)
    {
        _defaultButton = defaultButton;
        foreach (GameSpeedButton button in buttons)
            button.Clicked += (_, _) => SelectedButton = button;

        SelectDefaultButton();
    }

    public GameSpeedButton? SelectedButton
    {
        get;
        set
        {
            field?.IsSelected = false;
            field = value;
            field?.IsSelected = true;
        }
    }

    public void SelectDefaultButton() => SelectedButton = _defaultButton;
}
