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
