namespace Ironwake.Buildables.Buildings;

/// <summary>Says whose construction has begun.</summary>
public sealed class BuildingStartedEventArgs(IBuilding startedBuilding) : EventArgs
{
    public IBuilding StartedBuilding { get; } = startedBuilding;
}
