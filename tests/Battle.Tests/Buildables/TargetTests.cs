using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine.Tests;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using NSubstitute;

namespace Ironwake.Tests.Buildables;

public sealed class TargetTests : HostFixture
{
    [Theory]
    [InlineData(false, 80)]
    [InlineData(true, 40)]
    public void OnlyABlastIsReducedTwice(bool isAoeDamage, float lost)
    {
        TestTarget target = Create();
        target.Reduce(0.8f, 0.5f);

        target.TakeDamage(100, null, isAoeDamage: isAoeDamage);

        Assert.Equal(200 - lost, target.Health);
    }

    [Fact]
    public void ALethalHitIsReportedInOrderAndOnlyOnce()
    {
        TestTarget target = Create();
        ITarget attacker = Substitute.For<ITarget>();
        List<string> log = target.Log;
        target.HealthChanged += (_, _) => log.Add("health changed");
        target.Destroyed += (_, _) => throw new InvalidOperationException("A bad neighbour");
        target.Destroyed += (_, e) => log.Add(e.DestroyedTarget == target ? "destroyed" : "somebody else");
        target.Damaged += (_, e) => log.Add(e.DamageSource == attacker ? "damaged" : "damaged by nobody");
        target.RepairCommand.CanExecuteChanged += (_, _) => log.Add("repairable");

        target.TakeDamage(999, attacker);
        target.TakeDamage(999, attacker);
        target.Destroy();

        Assert.Equal(["clean-up", "destroyed", "removed", "health changed", "damaged", "repairable"], log);
        Assert.True(target.IsDestroyed);
        Assert.Contains("A bad neighbour", Assert.Single(Errors).Text);
    }

    [Fact]
    public void AnImmuneTargetIgnoresAllButWhatIgnoresThat()
    {
        TestTarget target = Create();
        target.IsImmune = true;

        target.TakeDamage(50, Substitute.For<ITarget>());
        Assert.Null(target.LastDamagedSource);
        Assert.Equal(200, target.Health);

        target.TakeDamage(50, null, ignoreImmuneStatus: true);
        Assert.Equal(150, target.Health);
    }

    [Fact]
    public void WhereTheBattleIsOnlyShownNothingIsHurt()
    {
        TestTarget target = Create();
        FactoryProvider.Role = BattleRole.Lone with { IsSimulating = false };
        try
        {
            target.TakeDamage(50, null);
            target.Destroy();
        }
        finally
        {
            FactoryProvider.Clear();
        }

        Assert.Equal(200, target.Health);
    }

    [Fact]
    public void RepairIsOfferedFromTheFirstHitUntilAllIsWell()
    {
        TestTarget target = Create();
        List<bool> offers = [];
        target.RepairCommand.CanExecuteChanged += (_, _) => offers.Add(target.RepairCommand.CanExecute);

        target.TakeDamage(50, null);
        target.TakeDamage(50, null);
        target.RepairCommand.Execute(60);
        target.RepairCommand.Execute(60);

        Assert.Equal([true, false], offers);
    }

    [Theory]
    [InlineData(180, 20)]
    [InlineData(50, 50)]
    [InlineData(200, 0)]
    public void AShareOfTheHealthComesBackButNoMoreThanIsMissing(float health, float restored)
    {
        TestTarget target = Create();
        target.TakeDamage(200 - health, null);

        Assert.Equal(restored, target.TryRestoreHealthFraction(0.25f));
        Assert.Equal(health + restored, target.Health);
    }

    private TestTarget Create() => Host.Scenes.Active.Create("Target").AddComponent(new TestTarget());

    private sealed class TestTarget() : Target(maxHealth: 200)
    {
        public List<string> Log { get; } = [];

        public bool IsImmune { get; set; }

        public override TargetType TargetType => TargetType.Ships;

        public override Vector2 Size => Vector2.One;

        public override bool IsBuildingImmune => IsImmune;

        public void Reduce(float all, float aoe) => (DamageReductionMultiplier, AoeDamageReductionMultiplier) = (all, aoe);

        protected override void OnDestroyed() => Log.Add("clean-up");

        protected override void InternalDestroy() => Log.Add("removed");
    }
}
