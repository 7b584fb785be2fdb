using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Projectiles;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.WorkingBuildings;

/// <summary>A device that doesn't simulate shows what it is told, and lets nothing happen by itself.</summary>
public sealed class OnlyShownTests : BuildingFixture
{
    public static TheoryData<string> Kinds
    {
        get
        {
            StaticData.Initialise();
            return [.. Buildings.AllKeys.Select(key => key.PrefabName)];
        }
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void AFinishedBuildingDecidesNothing(string kind)
    {
        BuildingKey key = Buildings.AllKeys.Single(key => key.PrefabName == kind);
        int drones = Player.DroneManager.NumOfDrones;
        FactoryProvider.Role = BattleRole.Lone with { IsSimulating = false };

        if (Build<IBuilding>(Player, key) is IFactory factory)
            factory.StartBuildingUnit(Unit(factory.UnitCategory == UnitCategory.Naval ? Units.AttackBoat : Units.Bomber));
        Run(5);

        Assert.Empty(Host.Scenes.Active.FindAll<IUnit>());
        Assert.Empty(Host.Scenes.Active.FindAll<ProjectileControllerBase>());
        Assert.Equal((drones, Enemy.MaxHealth), (Player.DroneManager.NumOfDrones, Enemy.Health));
    }
}
