/*
 * Changes the global time scale in steps of a factor of 2. Buttons and keys run the same two
 * commands, so the same limits hold for both. The commands work through GameSpeed, whose setter
 * also renews the label and makes both commands check again whether they may run.
 */
using System.Globalization;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.BattleScene;

/// <summary>A developer's aid: two buttons, and the keys = and -, double and halve the speed of time.</summary>
public sealed class GameSpeedController : SceneComponent
{
    private const float DEFAULT_MAX_GAME_SPEED = 4;
    private const float DEFAULT_MIN_GAME_SPEED = 0.125f;
    private const float SPEED_CHANGE_FACTOR = 2;
    private const string SPEED_PREFIX = "x";

    private readonly Command _increaseSpeedCommand;
    private readonly Command _decreaseSpeedCommand;

    public GameSpeedController()
    {
        // Doubling 0 would leave time standing, so from 0 the first step goes to the minimum: 0,
        // 0.125, 0.25.
        _increaseSpeedCommand = new Command(
            () => GameSpeed = GameSpeed == 0 ? MinSpeed : GameSpeed * SPEED_CHANGE_FACTOR, () => GameSpeed < MaxSpeed);
        // By default, three steps from 1 end exactly at the minimum: 0.5, 0.25, 0.125. At 0 it
        // can't run, as 0 isn't above the minimum.
        _decreaseSpeedCommand = new Command(() => GameSpeed /= SPEED_CHANGE_FACTOR, () => GameSpeed > MinSpeed);
    }

    public required Label GameSpeedText { get; init; }

    public required ButtonController IncreaseSpeedButton { get; init; }

    public required ButtonController DecreaseSpeedButton { get; init; }

    public float MaxSpeed { get; init; } = DEFAULT_MAX_GAME_SPEED;

    public float MinSpeed { get; init; } = DEFAULT_MIN_GAME_SPEED;

    public float InitialGameSpeed { get; init; } = 1;

    public float GameSpeed
    {
        get => TimeIW.Instance.TimeScale;
        set
        {
            TimeIW.Instance.TimeScale = value;
            // Shows "x0.5" in every culture, never "x0,5".
            GameSpeedText.Text = SPEED_PREFIX + value.ToString(CultureInfo.InvariantCulture);
            _increaseSpeedCommand.EmitCanExecuteChanged();
            _decreaseSpeedCommand.EmitCanExecuteChanged();
        }
    }

    protected override void OnCreated()
    {
        SingleSoundPlayer silence = new(new SilentAudioSource());
        IncreaseSpeedButton.Initialise(silence, _increaseSpeedCommand);
        DecreaseSpeedButton.Initialise(silence, _decreaseSpeedCommand);
        // Comes after the buttons are set up, so that they and the label start from this speed.
        GameSpeed = InitialGameSpeed;
    }

    /// <summary>
    /// Acts when a key is let go, so holding it down makes one step only.
    /// </summary>
    protected override void OnFrame()
    {
        if (InputIW.Instance.GetKeyUp(KeyCode.Equals))
            _increaseSpeedCommand.ExecuteIfPossible();
        else if (InputIW.Instance.GetKeyUp(KeyCode.Minus))
            _decreaseSpeedCommand.ExecuteIfPossible();
    }
}
