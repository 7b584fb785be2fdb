/*
 * Follows units through a pool and checks that a reused unit keeps nothing of its former life. The
 * constructor registers a Frigate template and gets a pool for it. Take activates a unit from that
 * pool for a cruiser facing left or right, and a test then finishes, damages, destroys or removes
 * it. Once its life ends the unit returns to the pool, and the next Take hands out the same
 * object.
 */
using System.Collections.ObjectModel;
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Construction;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Tests.Utils.Fetchers;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using NSubstitute;

namespace Ironwake.Tests.Buildables.Units;

public sealed class UnitTests : TemplateFixture
{
    private const int Variant = 3;
    private const string VariantType = "QuickBuild";

    private readonly IVariantChooser _variants = Substitute.For<IVariantChooser>();
    private readonly Pool<Unit, BuildableActivationArgs> _pool;

    public UnitTests()
    {
        StaticData.Initialise();
        TestVariants.Set(Variant, new StatVariant { UnitVelocityMultiplier = 1.5f, MaxHealthMultiplier = 2, DroneNum = 1, DamageReduction = 0.5f });
        // The general answer has to come first: NSubstitute lets the later, more specific one
        // override it, so only a Frigate with the QuickBuild type gets the variant.
        _variants.ChooseUnitVariant(default!, default).ReturnsForAnyArgs(VariantFeatureFlags.NoVariantIndex);
        _variants.ChooseUnitVariant("Frigate", VariantType).Returns(Variant);

        PrefabFactory.UIManager = Substitute.For<IBattleSelection>();
        Host.Assets.RegisterTemplate(PrefabFetcher.GetAddress(StaticPrefabKeys.Units.Frigate), () =>
        {
            TestUnit unit = new();
            SceneObject wrapper = BuildableTemplates.Build(unit, Vector2.One);
            // This name matches the first argument for which the variant chooser is set up above.
            wrapper.Name = "Frigate";
            wrapper.AddComponent<UnitWrapper>();
            unit.SceneObject.AddComponent<Body>();
            return wrapper;
        });
        _pool = new UnitPoolProvider().GetPool(PrefabFactory.GetUnitWrapperPrefab(StaticPrefabKeys.Units.Frigate).Buildable);
    }

    public override void Dispose()
    {
        // The catalogue provider is reset through a static call, as its state would outlast this
        // test.
        DisplayCatalogProvider.Reset();
        base.Dispose();
    }

    [Fact]
    public void AUnitTakesNothingOfItsLifeToTheOtherSide()
    {
        Unit unit = Take(Direction.Right, VariantType);
        unit.FinishConstruction();
        // The variant gives a speed of 4 x 1.5 = 6, health of 100 x 2 = 200 and 2 + 1 = 3 drones.
        // Its damage reduction of 0.5 then makes a hit of 20 cost only 10.
        Assert.Equal((Variant, 6, 200, 3, 1), (unit.VariantIndex, unit.MaxVelocityInMPerS, unit.Health, unit.NumOfDronesRequired, unit.Transform.Right.X));
        unit.TakeDamage(20, null);
        Assert.Equal(190, unit.Health);
        unit.Destroy();

        // If the pool gave out another object, the plain values below would prove nothing about
        // reuse.
        Assert.Same(unit, Take(Direction.Left));
        unit.FinishConstruction();
        Assert.Equal(
            (VariantFeatureFlags.NoVariantIndex, 4, 100, 2, -1),
            (unit.VariantIndex, unit.MaxVelocityInMPerS, unit.Health, unit.NumOfDronesRequired, unit.Transform.Right.X));
        unit.TakeDamage(20, null);
        Assert.Equal((80, Faction.Reds), (unit.Health, unit.Faction));
    }

    [Fact]
    public void OnlyAFinishedUnitIsSeenToGoDown()
    {
        TestUnit unit = (TestUnit)Take(Direction.Right);
        unit.FinishConstruction();
        unit.Destroy();
        Assert.Equal(1, unit.Deaths);

        // The pool hands out the same object, so unit is now in its second life. Destroyed
        // unfinished, it shows no death but still returns to the pool.
        Take(Direction.Right);
        unit.StartConstructionWithoutDrones();
        unit.Destroy();
        Assert.Equal((1, 1), (unit.Deaths, _pool.GetPoolSize()));
    }

    [Fact]
    public void AUnitThatLeavesIsForgottenLikeOneThatWasDestroyed()
    {
        CruiserUnitMonitor monitor = new(Substitute.For<ICruiserBuildingMonitor>());
        TestUnit unit = (TestUnit)Take(Direction.Right);
        unit.FinishConstruction();
        monitor.RegisterExternalUnit(unit);

        unit.RemoveFromScene();
        // A second removal must change nothing; if the unit were returned twice, the pool would
        // hold 2.
        unit.RemoveFromScene();

        Assert.Empty(monitor.AliveUnits);
        Assert.Equal((false, 0, 1), (unit.IsAlive(), unit.Deaths, _pool.GetPoolSize()));
    }

    [Fact]
    public void AUnitFollowsTheBoostsThatItIsGivenUntilItsEnd()
    {
        Unit unit = Take(Direction.Right);
        ObservableCollection<IBoostProvider> boosts = [new BoostProvider(1.5f)];
        unit.AddHealthBoostProviders(boosts);
        unit.AddBuildRateBoostProviders(boosts);
        Assert.Equal((150, 1.5f), (unit.MaxHealth, unit.BuildProgressBoostable.BoostMultiplier));

        // The collection still holds its provider, so the 100 and 1 below show that the unit has
        // let go of the boosts.
        unit.RemoveFromScene();
        Assert.Same(unit, Take(Direction.Left));
        Assert.Equal((100, 1), (unit.MaxHealth, unit.BuildProgressBoostable.BoostMultiplier));
    }

    /// <summary>
    /// A cruiser facing right is Blue, one facing left Red. Without a variant type the chooser
    /// gives its general answer, so the unit has no variant.
    /// </summary>
    private Unit Take(Direction facing, string? factoryVariant = null)
    {
        ICruiser cruiser = Substitute.For<ICruiser>();
        cruiser.Direction.Returns(facing);
        cruiser.Faction.Returns(facing == Direction.Right ? Faction.Blues : Faction.Reds);
        return _pool.GetItem(new BuildableActivationArgs(
            cruiser, Substitute.For<ICruiser>(), new CruiserSpecificFactories { VariantChooser = _variants })
        {
            FactoryVariantType = factoryVariant,
        });
    }

    private sealed class TestUnit() : Unit(new UnitSettings
    {
        KeyName = "Test",
        MaxHealth = 100,
        NumOfDronesRequired = 2,
        BuildTimeInS = 10,
        MaxVelocityInMPerS = 4,
    })
    {
        public override TargetType TargetType => TargetType.Ships;

        public override UnitCategory Category => UnitCategory.Naval;

        public int Deaths { get; private set; }

        public void StartConstructionWithoutDrones() => HealthTracker.SetMinHealth();

        protected override void ShowDeathEffects()
        {
            Deaths++;
            // Ends the life at once, so the next Take can get this unit.
            Deactivate();
        }
    }
}
