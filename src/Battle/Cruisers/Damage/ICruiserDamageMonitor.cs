namespace Ironwake.Cruisers.Damage;

/// <summary>Reports every hit on a cruiser and on what stands on it.</summary>
public interface ICruiserDamageMonitor
{
    event EventHandler? CruiserOrBuildingDamaged;
}
