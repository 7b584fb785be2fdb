namespace Ironwake.Cruisers;

/// <summary>Reports the first cruiser that is lost, and no other.</summary>
public interface ICruiserDestroyedMonitor
{
    event EventHandler<CruiserDestroyedEventArgs>? CruiserDestroyed;
}
