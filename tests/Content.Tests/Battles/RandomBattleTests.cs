using System.Runtime.CompilerServices;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Time;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

/// <summary>What only shows when everything runs together, and from one battle to the next.</summary>
public sealed class RandomBattleTests : BattleFixture
{
    private const int NumOfOrders = 900;
    private const int SpareDrones = 20;
    private const float FarthestInM = 100;

    private static readonly float[] TimeScales = [0, 0.5f, 1, 2, 2];

    [Fact]
    public void AfterRandomOrdersOnBothSidesEverythingCanBeClearedAway()
    {
        Random random = new(1);
        DataProvider.GameModel.PlayerLoadout.SelectedVariants =
        [
            .. StaticData.Variants.Where(variant => !variant.IsSpare).GroupBy(variant => variant.Parent)
                .Select(variants => variants.ElementAt(random.Next(variants.Count())).Index),
        ];
        StartWithoutOpponent();
        Cruiser[] cruisers = [Player, Enemy];
        foreach (Cruiser cruiser in cruisers)
        {
            cruiser.MakeInvincible();
            cruiser.DroneManager.NumOfDrones += SpareDrones;
        }

        RandomCaptain[] captains = [new(Player, Enemy, random), new(Enemy, Player, random)];
        for (int order = 0; order < NumOfOrders; order++)
        {
            TimeIW.Instance.TimeScale = TimeScales[random.Next(TimeScales.Length)];
            captains[order % 2].GiveOrder();
            Run(0.2f);
            Assert.All(cruisers, AssertIsSound);
        }

        TimeIW.Instance.TimeScale = 2;
        foreach (Cruiser cruiser in cruisers)
        {
            cruiser.DroneManager.NumOfDrones -= SpareDrones;
            ITarget[] belongings = [.. cruiser.BuildingMonitor.AliveBuildings, .. cruiser.UnitMonitor.AliveUnits];
            foreach (ITarget target in belongings)
                target.Destroy();
        }

        RunUntil(IsCleared, seconds: 60);
    }

    [Fact]
    public void TheSettingsKeepNoWeaponOfABattleThatWasLeft()
    {
        StartWithoutOpponent();
        int listeners = CountListeners();
        Build(Player, Keys.Buildings.ShipTurret);
        Build(Player, Keys.Buildings.TeslaCoil);
        Build(Player, Keys.Buildings.IonCannon);
        Run(1);
        Assert.True(CountListeners() > listeners);

        Start();

        Assert.Equal(listeners, CountListeners());
    }

    private static int CountListeners() => GetSubscribers(DataProvider.SettingsManager).Count;

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_subscribers")]
    private static extern ref Subscribers<EventHandler> GetSubscribers(SettingsManager settings);

    private static void AssertIsSound(Cruiser cruiser)
    {
        Assert.InRange(cruiser.DroneManager.DroneConsumers.Sum(consumer => consumer.NumOfDrones), 0, cruiser.DroneManager.NumOfDrones);
        foreach (IUnit unit in cruiser.UnitMonitor.AliveUnits)
            Assert.True(unit.Health > 0 && unit.Position.Length() < FarthestInM, $"{unit.PrefabName} has {unit.Health} health at {unit.Position}.");
    }
}
