namespace Ironwake.Buildables.Buildings;

/// <summary>Says which building is ready.</summary>
public sealed class BuildingCompletedEventArgs(IBuilding completedBuilding) : EventArgs
{
    public IBuilding CompletedBuilding { get; } = completedBuilding;
}
