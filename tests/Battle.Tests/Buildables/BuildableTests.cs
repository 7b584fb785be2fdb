/*
 * Takes a small buildable through activation, construction, damage, completion and destruction.
 * The constructor wires a substitute cruiser to one drone consumer and a calculator of steady
 * speed, then creates the buildable, which each test activates itself. SetDrones changes the
 * consumer and raises its event, and Advance lets frames pass. The whole job is 4 drones × 10
 * seconds = 40 drone-seconds; four drones at a speed of 2 do 8 a second, so it takes 5 seconds, or
 * 300 frames.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.BuildProgress;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Drones.Feedback;
using Ironwake.Engine.Tests;
using Ironwake.Utils.Factories;
using NSubstitute;

namespace Ironwake.Tests.Buildables;

public sealed class BuildableTests : HostFixture
{
    private const float BuildSpeed = 2;

    private readonly CruiserSpecificFactories _factories = new()
    {
        DroneFeedbackFactory = new DroneFeedbackFactory(new SpawnPositionFinder(0), Substitute.For<IDroneFactory>(), Faction.Blues),
    };

    private readonly IDroneConsumer _drones = Substitute.For<IDroneConsumer>();
    private readonly ICruiser _cruiser = Substitute.For<ICruiser>();
    private readonly TestBuildable _buildable;

    public BuildableTests()
    {
        // Any request gets this one consumer, whatever its arguments are, so the tests can steer
        // it and count its releases.
        _cruiser.DroneConsumerProvider.RequestDroneConsumer(default).ReturnsForAnyArgs(_drones);
        _cruiser.BuildProgressCalculator.Returns(new SteadyCalculator());
        SetDrones(4);
        _buildable = BuildableTemplates.Create(new TestBuildable());
    }

    [Fact]
    public void HealthGrowsWithTheWorkAndDamageIsNotMadeGood()
    {
        Activate();
        _buildable.StartConstruction();
        Assert.Equal((1, BuildableState.InProgress), (_buildable.Health, _buildable.BuildableState));

        // 150 frames are 2.5 seconds, or 20 of the 40 drone-seconds. Health began at 1 and has
        // gained about half of the 100.
        Advance(150);
        Assert.Equal(0.5f, _buildable.BuildProgress, 0.01f);
        Assert.Equal(51, _buildable.Health, 0.5f);
        Assert.False(_buildable.RepairCommand.CanExecute);

        _buildable.TakeDamage(20, null);
        // Together these are 305 frames, five more than the job needs. Health goes 51 − 20 + 50 =
        // 81, so the damage is still there at completion, and there is something to repair.
        Advance(155);
        Assert.Equal(BuildableState.Completed, _buildable.BuildableState);
        Assert.Equal(81, _buildable.Health, 0.5f);
        Assert.True(_buildable.RepairCommand.CanExecute);
        _cruiser.DroneConsumerProvider.Received(1).ReleaseDroneConsumer(_drones);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WorkRestsWhileThereAreNoDrones()
    {
        SetDrones(0);
        Activate();
        _buildable.StartConstruction();
        Advance(60);
        Assert.Equal((BuildableState.NotStarted, 1), (_buildable.BuildableState, _buildable.Health));

        SetDrones(4);
        // 60 frames with four drones do 8 of 40 drone-seconds. That is the 0.2 which the idle
        // frames below must leave unchanged.
        Advance(60);
        SetDrones(0);
        Assert.Equal(BuildableState.Paused, _buildable.BuildableState);

        Advance(60);
        Assert.Equal(0.2f, _buildable.BuildProgress, 0.01f);
    }

    [Fact]
    public void EveryLifeBeginsWithTheTemplatesNumbers()
    {
        Activate();
        // The variant adds to drones and time but multiplies health: 4 + 2 = 6, 10 + 5 = 15 and
        // 100 × 1.5 = 150. Health stays at 1 in spite of the damage, because the variant is immune
        // while building.
        _buildable.ApplyVariantStats(new StatVariant
        {
            DroneNum = 2, BuildTime = 5, MaxHealthMultiplier = 1.5f, DamageReduction = 0.5f, IsImmuneWhileBuilding = true,
        });
        _buildable.StartConstruction();
        _buildable.TakeDamage(10, null);
        Assert.Equal((6, 15, 150, 1), (_buildable.NumOfDronesRequired, _buildable.BuildTimeInS, _buildable.MaxHealth, _buildable.Health));

        _buildable.Destroy();
        // The same object begins a second life, without a variant. It takes the full 10 damage, so
        // the 90 also shows that the damage reduction has gone.
        Activate();
        _buildable.FinishConstruction();
        _buildable.TakeDamage(10, null);

        Assert.Equal((4, 10, 100, 90), (_buildable.NumOfDronesRequired, _buildable.BuildTimeInS, _buildable.MaxHealth, _buildable.Health));
    }

    [Fact]
    public void BoostsOfHealthComeOnTopOfAVariantAndEndWithTheLife()
    {
        Activate();
        _buildable.ApplyVariantStats(new StatVariant { MaxHealthMultiplier = 2 });
        BoostProvider boost = new(1.5f);

        // The maximum becomes 100 × 2 × 1.5 = 300 while health stays at 200: the boost raises the
        // limit but does not heal.
        _factories.GlobalBoostProviders.BuildingHealth.AllBuildingsProviders.Add(boost);
        Assert.Equal((300, 200), (_buildable.MaxHealth, _buildable.Health));

        _factories.GlobalBoostProviders.BuildingHealth.AllBuildingsProviders.Remove(boost);
        Assert.Equal(200, _buildable.MaxHealth);

        _buildable.Destroy();
        // After Destroy the buildable must no longer follow the providers, or this would make it
        // 300 again.
        _factories.GlobalBoostProviders.BuildingHealth.AllBuildingsProviders.Add(boost);
        Assert.Equal(200, _buildable.MaxHealth);
    }

    [Fact]
    public void ACruiserCanChangeAKindOfItsOwn()
    {
        _factories.GlobalBoostProviders.SpecializedBuildableBoosts[_buildable.PrefabName] =
            new SpecializedBuildableModifiers(BuildTimeMultiplier: 0.5f, DroneRequirementOverride: 6, HealthMultiplier: 2);

        // The second round shows that the modifiers start from the template's numbers: applied on
        // top of the first round they would give 2.5 seconds and 400 health.
        for (int life = 0; life < 2; life++)
        {
            Activate();
            Assert.Equal((6, 5, 200), (_buildable.NumOfDronesRequired, _buildable.BuildTimeInS, _buildable.MaxHealth));
            _buildable.Destroy();
        }
    }

    [Fact]
    public void WhatHasKeptTheHealthOfALostBoostIsCompletedOnceAndCanBeDestroyed()
    {
        int completions = 0;
        _buildable.CompletedBuildable += (_, _) => completions++;
        _factories.GlobalBoostProviders.BuildingHealth.AllBuildingsProviders.Add(new BoostProvider(1.5f));
        Activate();
        _buildable.FinishConstruction();
        // The maximum falls from 150 to 100 with the boost. Finishing again after that must not
        // raise the completion event a second time.
        _factories.GlobalBoostProviders.BuildingHealth.AllBuildingsProviders.RemoveAt(0);
        _buildable.FinishConstruction();

        _buildable.Destroy();
        Assert.Equal((1, true), (completions, _buildable.IsDestroyed));
    }

    [Fact]
    public void WhatIsDestroyedGoesBackToItsPoolAndFreesItsDrones()
    {
        int returns = 0;
        _buildable.Deactivated += (_, _) => returns++;
        Activate();
        _buildable.StartConstruction();

        _buildable.Destroy();

        Assert.Equal(1, returns);
        Assert.False(_buildable.SceneObject.IsActiveInHierarchy);
        Assert.Null(_buildable.DroneConsumer);
        _cruiser.DroneConsumerProvider.Received(1).ReleaseDroneConsumer(_drones);
    }

    /// <summary>
    /// Of 4 drones, 0.8 leaves 3.2 and so 3, and 0.6 leaves 2.4 and so 2. 0.1 leaves 0.4, which is
    /// raised to the minimum of 1.
    /// </summary>
    [Theory]
    [InlineData(0.8f, 3)]
    [InlineData(0.6f, 2)]
    [InlineData(0.1f, 1)]
    public void ADiscountSavesWholeDronesButNeverAll(float multiplier, int drones)
    {
        Activate();
        _buildable.ApplyDroneCostMultiplier(multiplier);
        Assert.Equal(drones, _buildable.NumOfDronesRequired);
    }

    /// <summary>
    /// The first cruiser and the factories are the same for each life, so boosts and modifiers
    /// placed in them outlast Destroy.
    /// </summary>
    private void Activate() => _buildable.Activate(new BuildableActivationArgs(_cruiser, Substitute.For<ICruiser>(), _factories));

    private void SetDrones(int count)
    {
        // The old state is read before the substitute is changed, and the event comes last, so
        // that listeners find the new count and state in place.
        DroneConsumerState oldState = _drones.State;
        DroneConsumerState newState = count == 0 ? DroneConsumerState.Idle : DroneConsumerState.Active;
        _drones.NumOfDrones.Returns(count);
        _drones.State.Returns(newState);
        _drones.DroneStateChanged += Raise.EventWith(new DroneStateChangedEventArgs(oldState, newState));
    }

    private sealed class TestBuildable() : Buildable<BuildableActivationArgs>(new BuildableSettings
    {
        KeyName = "Test",
        MaxHealth = 100,
        NumOfDronesRequired = 4,
        BuildTimeInS = 10,
        BoostTypes = [BoostType.HealthAllBuilding],
    })
    {
        public override TargetType TargetType => TargetType.Buildings;

        protected override void OnSingleClick() { }
    }

    private sealed class SteadyCalculator : IBuildProgressCalculator
    {
        public float CalculateBuildProgressInDroneS(IBuildable buildableUnderConstruction, float deltaTime) =>
            BuildSpeed * buildableUnderConstruction.DroneConsumer!.NumOfDrones * deltaTime;
    }
}
