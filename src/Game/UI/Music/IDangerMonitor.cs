namespace Ironwake.UI.Music;

/// <summary>Reports what makes a battle dangerous. Dangers may overlap; each start has its end.</summary>
public interface IDangerMonitor
{
    event EventHandler? DangerStart;

    event EventHandler? DangerEnd;
}
