using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Aircraft.Satellites;

/// <summary>A deathstar over two buildings that are built anew whenever they fall.</summary>
internal sealed class DeathstarTargetChangeTestGod : TestGodBase
{
    public DeathstarTargetChangeTestGod() => BuildSpeedMultiplier = 2;

    public required BuildingKey TargetPrefab { get; init; }

    public int NumOfLosses { get; set; }

    protected override void Setup(Helper helper)
    {
        ConstructBuilding(new Vector2(-3, 0));
        ConstructBuilding(new Vector2(3, 0));
        Begin(Find<DeathstarController>(), helper.Between(new Vector2(-20, 0), Vector2.Zero));
    }

    private void ConstructBuilding(Vector2 position)
    {
        IBuilding building = PrefabFactory.CreateBuilding(PrefabFactory.GetBuildingWrapperPrefab(TargetPrefab));
        building.Position = position;
        Begin(building, Faction.Reds).Destroyed += (_, _) =>
        {
            NumOfLosses++;
            ConstructBuilding(position);
        };
    }
}
