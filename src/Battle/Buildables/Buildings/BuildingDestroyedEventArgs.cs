namespace Ironwake.Buildables.Buildings;

/// <summary>Says which building has been lost.</summary>
public sealed class BuildingDestroyedEventArgs(IBuilding destroyedBuilding) : EventArgs
{
    public IBuilding DestroyedBuilding { get; } = destroyedBuilding;
}
