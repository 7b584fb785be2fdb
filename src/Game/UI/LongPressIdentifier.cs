using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI;

/// <summary>Counts, in real time, for how many intervals a button has been held.</summary>
public sealed class LongPressIdentifier
{
    private readonly ITime _time;
    private readonly IUpdater _updater;
    private readonly float _intervalLengthS;
    private float _longPressDurationS;

    public LongPressIdentifier(IPointerUpDownEmitter button, ITime time, IUpdater updater, float intervalLengthS)
    {
        _time = time;
        _updater = updater;
        _intervalLengthS = intervalLengthS;
        button.PointerDown += OnPointerDown;
        button.PointerUp += OnPointerUp;
    }

    public event EventHandler? LongPressStart;

    public event EventHandler? LongPressEnd;

    /// <summary>Raised when <see cref="IntervalNumber"/> has grown, by one as a rule, by more after a long frame.</summary>
    public event EventHandler? LongPressInterval;

    /// <summary>The whole intervals for which the button has been held.</summary>
    public int IntervalNumber { get; private set; }

    private void OnPointerDown(object? sender, EventArgs e)
    {
        _longPressDurationS = 0;
        IntervalNumber = 0;
        _updater.Updated += OnUpdated;
        LongPressStart?.Invoke(this, EventArgs.Empty);
    }

    private void OnUpdated(object? sender, EventArgs e)
    {
        _longPressDurationS += _time.UnscaledDeltaTime;
        int intervalNumber = (int)(_longPressDurationS / _intervalLengthS);
        if (intervalNumber == IntervalNumber)
            return;

        IntervalNumber = intervalNumber;
        LongPressInterval?.Invoke(this, EventArgs.Empty);
    }

    private void OnPointerUp(object? sender, EventArgs e)
    {
        _updater.Updated -= OnUpdated;
        LongPressEnd?.Invoke(this, EventArgs.Empty);
    }
}
