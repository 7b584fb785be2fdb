using System.Collections.ObjectModel;
using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Projectiles;
using Ironwake.Utils;

namespace Ironwake.Content.Tests;

public sealed class VariantTests : BuildingFixture
{
    public VariantTests() => DisplayCatalogProvider.EnsureLoaded();

    [Theory]
    [InlineData(76, 4, 1.25f)] // Robust
    [InlineData(75, 0.6f, 0.5f)] // QuickBuild
    [InlineData(74, 1, 1.25f)] // RapidFire
    public void TheLoadoutsVariantIsBuiltForThePlayerOnly(int index, float health, float buildTime)
    {
        Loadout.SelectedVariants.Add(index);

        IBuilding usual = Build<IBuilding>(Enemy, StaticPrefabKeys.Buildings.ShipTurret);
        IBuilding variant = Build<IBuilding>(Player, StaticPrefabKeys.Buildings.ShipTurret);

        Assert.Equal((VariantFeatureFlags.NoVariantIndex, index), (usual.VariantIndex, variant.VariantIndex));
        Assert.Equal(health * usual.MaxHealth, variant.MaxHealth, 0.01);
        Assert.Equal(buildTime * usual.BuildTimeInS, variant.BuildTimeInS, 0.01);
    }

    [Fact]
    public void EveryVariantDoesToItsFirstWeaponWhatItsKindPromises()
    {
        List<string> problems = [];
        foreach (VariantData variant in StaticData.Variants.Where(variant => !variant.IsSpare))
        {
            StatVariant stats = VariantCatalog.GetStats(variant.Index)!;
            List<BarrelController> barrels = FindBarrels(variant.Parent!.Value);
            float usualStrength = 0;
            float strength = 0;
            Check(stats with { BuildTime = 0 } != new StatVariant(), "changes nothing but its price");
            foreach (BarrelController barrel in barrels)
            {
                barrel.ApplyVariantStats(VariantFeatureFlags.NoVariantIndex);
                int usualBurst = barrel.TurretStats.BurstSize;
                float usualDamage = barrel.DamageCapability.DamagePerS;
                bool hitsEverything = barrel.TurretStats is { Accuracy: >= 1, RangeInM: >= 85 };
                barrel.ApplyVariantStats(variant.Index);
                if (!barrel.TurretStats.AttackCapabilities.Contains(TargetType.Aircraft))
                    (usualStrength, strength) = (usualStrength + usualDamage, strength + barrel.DamageCapability.DamagePerS);

                ProjectileStats shell = barrel.ProjectileStats;
                float reach = shell.MaxVelocityInMPerS * shell.MaxVelocityInMPerS / (shell.GravityScale * Constants.GRAVITY);
                Check(reach > barrel.TurretStats.RangeInM, "fires shells that fall short");
                Check(variant.VariantNameStringKeyBase != VariantTypes.Sniper || barrel.TurretStats.Accuracy > 0.999f, "strays");
                float shareAtDoubleSpeed = (float)CountShots(barrel.TurretStats, tickInS: 0.04f) / CountShots(barrel.TurretStats, tickInS: 0.02f);
                Check(shareAtDoubleSpeed > 0.92f, $"fires {shareAtDoubleSpeed:P0} of its shots at double speed");
                if (barrel != barrels[0])
                    continue;

                (string Type, string Parent) key = (variant.VariantNameStringKeyBase, variant.Parent.Value.ToString());
                VariantTypeTemplate kind = StaticData.VariantsInBattle.GetValueOrDefault(key) ?? StaticData.GetVariantTemplate(key.Type, key.Parent);
                float burst = kind.BurstSizeMultiplier ?? 1;
                float promise = burst * (kind.FireRateMultiplier ?? 1) * (kind.DamageMultiplier ?? 1);
                if (burst > 1)
                    promise = MathF.Max(promise, kind.BuildTimeMultiplier ?? 1);
                float gain = barrel.DamageCapability.DamagePerS / usualDamage;
                float shareOfPromise = gain / promise;
                Check(barrel.TurretStats.BurstSize == usualBurst * burst, "fires the wrong number of shots");
                Check(gain >= 1 || !hitsEverything || variant.VariantNameStringKeyBase == VariantTypes.QuickBuild, "is worse than the usual one");
                Check(burst == 1 || shareOfPromise > 0.99f, "fires longer bursts too seldom");
                Check(shareOfPromise is > 0.7f and < 1.3f, $"does {shareOfPromise:P0} of the damage that it should");
            }

            Check(usualStrength == 0 || MathF.Abs(strength / usualStrength - stats.DamagePerSMultiplier) < 0.01f, "shows stars that it doesn't earn");

            void Check(bool isFine, string problem)
            {
                if (!isFine)
                    problems.Add($"{variant.Index}, {variant.VariantNameStringKeyBase} {variant.Parent}, {problem}.");
            }
        }

        Assert.True(problems.Count == 0, string.Join(Environment.NewLine, problems));
    }

    /// <summary>Ticks are longer there, and a shot comes at the end of one.</summary>
    [Fact]
    public void ABoosterQuickensEveryGunAtDoubleSpeedToo()
    {
        ObservableCollection<IBoostProvider> boosts = [new BoostProvider(1.35f)];
        foreach (ParentBuildable building in Enum.GetValues<ParentBuildable>().Where(parent => !parent.IsUnit()))
        {
            foreach (ITurretStats stats in FindBarrels(building).Select(barrel => barrel.TurretStats))
            {
                float gain = (float)CountShots(new BoostedTurretStats(stats, [boosts], []), tickInS: 0.04f) / CountShots(stats, tickInS: 0.04f);
                Assert.True(gain > 1.2f, $"{building}: {gain}");
            }
        }
    }

    [Fact]
    public void ASatelliteHitsAsHardAsItsLaunchersVariant()
    {
        Loadout.SelectedVariants.Add(325); // Refined OrbitalLaser
        float usual = FindDamagePerS(Enemy);
        Assert.InRange(FindDamagePerS(Player) / usual, 1.2f, 1.6f);

        float FindDamagePerS(Cruiser cruiser)
        {
            Unit satellite = (Unit)Build<DeathstarLauncherController>(cruiser, StaticPrefabKeys.Buildings.OrbitalLaser).Satellite!;
            return satellite.SceneObject.GetRequiredComponentInChildren<BarrelController>().DamageCapability.DamagePerS;
        }
    }

    [Fact]
    public void AQuicklyBuiltShieldIsWeak()
    {
        StatVariant stats = VariantCatalog.GetStats(61)!;
        Assert.True(stats is { ShieldHealth: < 0, ShieldRechargeRate: < 0 });
    }

    [Theory]
    [InlineData(GameMode.CoinBattle, 100, 300)]
    [InlineData(GameMode.Campaign, 0, 0)]
    public void TheEnemyHasVariantsOnlyInCoinBattlesAndSeldomThere(GameMode mode, int least, int most)
    {
        ApplicationModel.Mode = mode;
        string frigate = StaticPrefabKeys.Units.Frigate.PrefabName;

        List<int> variants = [.. Enumerable.Range(0, 1000)
            .Select(_ => Enemy.CruiserSpecificFactories.VariantChooser.ChooseUnitVariant(frigate, factoryVariantType: null))
            .Where(variant => variant != VariantFeatureFlags.NoVariantIndex)];

        Assert.InRange(variants.Count, least, most);
        Assert.All(variants, variant => Assert.Equal(frigate, VariantCatalog.GetParentPrefabName(variant)));
    }

    private static int CountShots(ITurretStats stats, float tickInS)
    {
        FireIntervalManager intervals = FireIntervalManager.ForShots(stats);
        int shots = 0;
        for (float time = 0; time < 600; time += tickInS)
        {
            intervals.ProcessTimeInterval(tickInS);
            if (!intervals.ShouldFire)
                continue;

            intervals.OnFired();
            shots++;
        }

        return shots;
    }

    private static List<BarrelController> FindBarrels(ParentBuildable parent)
    {
        VariantPrefab variant = new() { Parent = parent };
        IBuildable? template = variant.IsUnit() ? variant.GetUnit() : variant.GetBuilding();
        return ((SceneComponent)template!).SceneObject.GetComponentsInChildren<BarrelController>(includeInactive: true);
    }
}
