namespace Ironwake.Buildables.Buildings;

/// <summary>Something that stands on a cruiser's slot.</summary>
public interface IBuilding : IBuildable
{
    BuildingCategory Category { get; }
}
