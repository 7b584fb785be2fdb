using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

/// <summary>Everything is placed, completed and removed in the real battle, by both sides at once.</summary>
public sealed class CatalogueTests : BattleFixture
{
    private const float LifeInS = 6;

    [Fact]
    public void EveryBuildingGivesItsSlotAndItsDronesBack()
    {
        StartTrial();
        foreach (BuildingKey key in Keys.Buildings.AllKeys)
            Try(key, cruiser => Build(cruiser, key));
    }

    [Fact]
    public void EveryUnitLivesAndLeavesTheScene()
    {
        StartTrial();
        foreach (UnitKey key in Keys.Units.AllKeys)
            Try(key, cruiser => Launch(cruiser, key));
    }

    private static IUnit Launch(Cruiser cruiser, UnitKey key)
    {
        Unit unit = (Unit)PrefabFactory.CreateUnit(PrefabFactory.GetUnitWrapperPrefab(key));
        float ahead = cruiser.Direction == Direction.Right ? 1 : -1;
        unit.Position = unit.Category == UnitCategory.Aircraft
            ? cruiser.Position + new Vector2(0, cruiser.Size.Y + unit.Size.Y)
            : new Vector2(cruiser.Position.X + ahead * (cruiser.Size.X + unit.Size.X) / 2, Constants.WATER_LINE + unit.YSpawnOffset);
        unit.Activate(new BuildableActivationArgs(cruiser, cruiser.CruiserSpecificFactories.EnemyCruiser, cruiser.CruiserSpecificFactories));
        unit.StartConstruction();
        unit.FinishConstruction();
        cruiser.UnitMonitor.RegisterExternalUnit(unit);
        return unit;
    }

    private void StartTrial()
    {
        StartWithoutOpponent();
        Player.MakeInvincible();
        Enemy.MakeInvincible();
    }

    private void Try(IPrefabKey key, Func<Cruiser, IBuildable> place)
    {
        IBuildable[] placed = [place(Player), place(Enemy)];
        Run(1);
        Assert.All(placed, thing => Assert.True(thing is { IsDestroyed: false, BuildableState: BuildableState.Completed }, $"{key} doesn't live."));
        Run(LifeInS - 1);

        foreach (IBuildable thing in placed)
            thing.Destroy();

        RunUntil(IsCleared, seconds: 60, $"did {key} leave both cruisers as they were");
    }
}
