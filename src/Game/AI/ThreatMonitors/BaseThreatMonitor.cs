using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Threading;

namespace Ironwake.AI.ThreatMonitors;

/// <summary>Watches for one kind of threat.</summary>
public abstract class BaseThreatMonitor
{
    public event EventHandler? ThreatLevelChanged;

    public ThreatLevel CurrentThreatLevel
    {
        get;
        protected set
        {
            if (value == field)
                return;

            field = value;
            ThreatLevelChanged?.Invoke(this, EventArgs.Empty);
        }
    }
}

/// <summary>How much the opponent has to fear of one kind of attack.</summary>
public enum ThreatLevel
{
    None = 0,
    Low = 1,
    High = 2,
}

/// <summary>Believes another monitor's level only when it has stood for a while, so that a feint is never seen.</summary>
public sealed class DelayedThreatMonitor : BaseThreatMonitor, IManagedDisposable
{
    public const float DEFAULT_DELAY_IN_S = 5;

    private const float MIN_DELAY_IN_S = 0;

    private readonly BaseThreatMonitor _coreThreatMonitor;
    private readonly ITime _time;
    private readonly IDeferrer _deferrer;
    private readonly float _delayInS;
    private ThreatChangeSnapshot? _lastThreatChange;

    public DelayedThreatMonitor(BaseThreatMonitor coreThreatMonitor, ITime time, IDeferrer deferrer, float delayInS = DEFAULT_DELAY_IN_S)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(delayInS, MIN_DELAY_IN_S);
        _coreThreatMonitor = coreThreatMonitor;
        _time = time;
        _deferrer = deferrer;
        _delayInS = delayInS;
        _coreThreatMonitor.ThreatLevelChanged += OnCoreThreatLevelChanged;
    }

    public void DisposeManagedState() => _coreThreatMonitor.ThreatLevelChanged -= OnCoreThreatLevelChanged;

    private void OnCoreThreatLevelChanged(object? sender, EventArgs e)
    {
        ThreatChangeSnapshot change = new(_coreThreatMonitor.CurrentThreatLevel, _time.TimeSinceGameStartInS);
        _lastThreatChange = change;
        _deferrer.Defer(() => Evaluate(change), _delayInS);
    }

    private void Evaluate(ThreatChangeSnapshot change)
    {
        if (change == _lastThreatChange)
            CurrentThreatLevel = change.ThreatLevel;
    }
}

/// <summary>A level, and when a threat came to it.</summary>
public sealed record ThreatChangeSnapshot(ThreatLevel ThreatLevel, float ChangeTimeSinceGameStartInS);
