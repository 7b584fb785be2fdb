using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Variants;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Buildings;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.WorkingBuildings;

public sealed class ShieldTests : BuildingFixture
{
    /// <summary>Long enough for a shield to notice what stands under it.</summary>
    private const int RefreshInS = 3;

    [Fact]
    public void ABrokenShieldWaitsBeforeItRechargesAndADamagedOneDoesNot()
    {
        ShieldGenerator generator = Build<ShieldGenerator>(Player, Buildings.ShieldGenerator);
        Shield shield = generator.Shield;
        float rate = shield.Stats.ShieldRechargeRatePerS;
        int breaks = 0;
        shield.Destroyed += (_, _) => breaks++;

        shield.TakeDamage(shield.MaxHealth / 2, Enemy);
        Run(RefreshInS);
        Assert.Equal(shield.MaxHealth / 2 + RefreshInS * rate, shield.Health, 0.5f);
        Assert.True(generator.IsBuildingImmune);
        Assert.Equal((true, false), (shield.HealthBar!.AreImagesEnabled, generator.HealthBar.AreImagesEnabled));

        shield.TakeDamage(shield.MaxHealth, Enemy);
        Run((int)shield.Stats.ShieldRechargeDelayInS - 1);
        Assert.Equal((0, 1, false), (shield.Health, breaks, generator.IsBuildingImmune));

        Run(2);
        Assert.Equal(rate, shield.Health, 0.5f);
        Assert.True(generator.IsBuildingImmune);
    }

    [Fact]
    public void ABuildingIsImmuneUntilTheLastShieldOverItHasGone()
    {
        IBuilding building = Build<IBuilding>(Player, Buildings.DroneStation);
        ShieldGenerator one = BuildBeside<ShieldGenerator>(building, Buildings.ShieldGenerator, 2);
        ShieldGenerator other = BuildBeside<ShieldGenerator>(building, Buildings.ShieldGenerator, -2);
        BuildBeside<ShieldGenerator>(building, Buildings.GlobeShield, 6);
        Build<ShieldGenerator>(Enemy, Buildings.ShieldGenerator).Position = building.Position;
        Run(RefreshInS);

        one.Shield.TakeDamage(one.Shield.MaxHealth, Enemy);
        Run(RefreshInS);
        Assert.True(building.IsBuildingImmune);

        other.Destroy();
        Assert.False(building.IsBuildingImmune);
    }

    /// <summary>A building whose middle a shield covers can stick out of it.</summary>
    [Fact]
    public void AShieldWearsDownAlsoUnderFireAtWhatSticksOutOfIt()
    {
        ShieldGenerator generator = Build<ShieldGenerator>(Player, Buildings.ShieldGenerator);
        IBuilding cannon = Build<IBuilding>(Player, Buildings.LasCannon);
        cannon.Position = generator.Position + new Vector2(4.5f, 0);
        Run(RefreshInS);
        Assert.True(cannon.IsBuildingImmune);

        Build<IBuilding>(Enemy, Buildings.LasCannon);
        Run(10);
        Assert.NotEqual(generator.Shield.MaxHealth, generator.Shield.Health);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(0.005f, 0.01f)]
    [InlineData(1.5f, 1.5f)]
    public void AVariantGivesAFullShieldOfItsOwnSize(float sizeMultiplier, float scale)
    {
        ChooseVariant(Buildings.ShieldGenerator, new StatVariant { ShieldHealth = 500, ShieldSizeMultiplier = sizeMultiplier });
        ShieldController usual = Build<ShieldGenerator>(Enemy, Buildings.ShieldGenerator).Shield;
        ShieldController shield = Build<ShieldGenerator>(Player, Buildings.ShieldGenerator).Shield;

        Assert.Equal(usual.MaxHealth + 500, shield.Health);
        Assert.Equal(usual.Size.X * scale, shield.CircleCollider.Bounds.Width, 0.001f);
    }

    /// <summary>Its top is far above what the player sees of the hull.</summary>
    [Fact]
    public void TheGlobesHealthBarIsInSight()
    {
        Shield shield = Build<ShieldGenerator>(Player, Buildings.GlobeShield).Shield;
        Assert.InRange(shield.HealthBar!.Transform.Position2D.Y - Backdrop.SeaLevel, 0, Player.FocusOrthographicSizeOverride);
    }

    [Fact]
    public void ABarrierAndItsShieldAreHarmedMendedAndLostTogether()
    {
        const float Scratch = 10;
        ChooseVariant(Buildings.GrapheneBarrier, new StatVariant { ShieldHealth = 5000 });
        Player.DroneManager.NumOfDrones = 6;
        GrapheneBarrier barrier = Place<GrapheneBarrier>(Player, Buildings.GrapheneBarrier);
        Shield shield = barrier.Shield;
        Run(RefreshInS);
        barrier.TakeDamage(Scratch, Enemy);
        RunUntil(() => barrier.BuildableState == BuildableState.Completed, seconds: 90);
        Assert.Equal(barrier.Health / barrier.MaxHealth, shield.Health / shield.MaxHealth, 0.001f);

        barrier.RepairCommand.Execute(Scratch);
        Run(RefreshInS);
        shield.TakeDamage(shield.MaxHealth / 4, Enemy);
        Assert.Equal(0.75f, barrier.Health / barrier.MaxHealth, 0.001f);

        barrier.RepairCommand.Execute(barrier.MaxHealth / 10);
        Assert.Equal(0.85f, shield.Health / shield.MaxHealth, 0.001f);

        shield.TakeDamage(shield.MaxHealth, Enemy);
        Assert.True(barrier is { IsDestroyed: true, WasShotDown: true });
    }

    [Fact]
    public void ABarrierStandsLongerOnAHullWithTougherBuildings()
    {
        Player.AddBoost(new BoostStats(BoostType.HealthAllBuilding, 1.25f));
        GrapheneBarrier usual = Build<GrapheneBarrier>(Enemy, Buildings.GrapheneBarrier);
        GrapheneBarrier tougher = Build<GrapheneBarrier>(Player, Buildings.GrapheneBarrier);
        Run(RefreshInS);

        foreach (GrapheneBarrier barrier in (GrapheneBarrier[])[usual, tougher])
            barrier.Shield.TakeDamage(1.1f * usual.Shield.MaxHealth, Player);

        Assert.Equal((true, false), (usual.IsDestroyed, tougher.IsDestroyed));
    }

    /// <summary>No building of the key tables is of this kind, so it borrows the barrier's row.</summary>
    [Fact]
    public void ASectorGeneratorsShieldBreaksAndReturnsWithoutHarmToIt()
    {
        ShieldBuildingRow row = (ShieldBuildingRow)BuildableContent.Buildings.Read(Buildings.GrapheneBarrier.PrefabName);
        row = row with
        {
            Kind = "sectorShieldGenerator",
            Shield = row.Shield with { Settings = row.Shield.Settings with { RechargeDelayInS = 2, RechargeRatePerS = 10 } },
        };
        BuildingWrapper template = new Template("Sector", () => BuildableContent.Buildings.Build("Sector", row)).Root.GetRequiredComponent<BuildingWrapper>();
        template.StaticInitialise();
        GameHost.Current.TakeMainThread();
        SectorShieldGenerator generator = (SectorShieldGenerator)Player.ConstructBuilding(
            template, Player.SlotAccessor.GetFreeSlot(template.Buildable.SlotSpecification), ignoreBuildTime: true);
        Run(RefreshInS);
        Assert.True(generator.IsBuildingImmune);

        generator.Shield.TakeDamage(generator.Shield.MaxHealth, Enemy);
        Assert.Equal((false, generator.MaxHealth), (generator.IsBuildingImmune, generator.Health));

        Run(2 * RefreshInS);
        Assert.True(generator.IsBuildingImmune);
    }

    private T BuildBeside<T>(IBuilding neighbour, BuildingKey key, float distanceInM) where T : IBuilding
    {
        T building = Build<T>(Player, key);
        building.Position = neighbour.Position + new Vector2(distanceInM, 0);
        return building;
    }
}
