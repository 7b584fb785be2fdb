using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Buildings.Factories;

/// <summary>A building that adds to its cruiser's drones. When it goes, they all go with it.</summary>
public abstract class DroneProvider(BuildingSettings settings) : Building(settings)
{
    public override TargetValue TargetValue => TargetValue.Medium;

    /// <summary>The drones that the cruiser has from it now.</summary>
    public int TotalDronesProvided { get; private set; }

    /// <summary>Takes the number that the device that simulates has found. The cruiser's crew is told apart from it.</summary>
    public void ShowDronesProvided(int total)
    {
        bool hasGrown = total > TotalDronesProvided;
        TotalDronesProvided = total;
        if (hasGrown)
            OnMoreDrones();
    }

    protected virtual void OnMoreDrones() { }

    protected void ProvideDrones(int numOfDrones)
    {
        if (!FactoryProvider.Role.IsSimulating)
            return;

        TotalDronesProvided += numOfDrones;
        ParentCruiser!.DroneManager.NumOfDrones += numOfDrones;
        if (numOfDrones > 0)
            OnMoreDrones();
    }

    protected override void EndLife()
    {
        if (TotalDronesProvided > 0)
            ProvideDrones(-TotalDronesProvided);
        base.EndLife();
    }
}
