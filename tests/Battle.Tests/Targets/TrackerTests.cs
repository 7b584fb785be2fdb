using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Tests;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using NSubstitute;

namespace Ironwake.Tests.Targets;

public sealed class TrackerTests : HostFixture
{
    [Fact]
    public void ThreatsComeFirstAndValueCountsTenfold()
    {
        ITarget target = TestTarget.Create();
        target.TargetValue.Returns(TargetValue.High);
        target.AttackCapabilities.Returns([TargetType.Aircraft, TargetType.Cruiser]);
        TargetRankerFactory rankers = new();

        Assert.Equal(110, new BomberTargetRanker().RankTarget(target));
        Assert.Equal(50, rankers.OffensiveBuildableTargetRanker.RankTarget(target));
        Assert.Equal(220, rankers.CreateBoostedRanker(rankers.ShipTargetRanker, 200).RankTarget(target));
    }

    [Fact]
    public void TheBestTargetLeadsAndOfEqualOnesTheFirst()
    {
        TestDetector detector = new();
        (ITarget first, ITarget second, ITarget best) = (Create(TargetValue.Low), Create(TargetValue.Low), Create(TargetValue.High));
        RankedTargetTracker tracker = new(
            new RangedTargetFinder(detector, new DummyTargetFilter(true)), new ShipTargetRanker());
        int changes = 0;
        tracker.HighestPriorityTargetChanged += (_, _) => changes++;

        detector.Enter(first);
        detector.Enter(second);
        Assert.Equal((first, 1), (tracker.HighestPriorityTarget?.Target, changes));
        detector.Enter(best);
        Assert.Equal((best, 2), (tracker.HighestPriorityTarget?.Target, changes));
        detector.Exit(first);
        detector.Exit(best);
        Assert.Equal((second, 3), (tracker.HighestPriorityTarget?.Target, changes));
        detector.Exit(second);
        Assert.Equal((null, 4), (tracker.HighestPriorityTarget, changes));

        static ITarget Create(TargetValue value)
        {
            ITarget target = TestTarget.Create();
            target.TargetValue.Returns(value);
            return target;
        }
    }

    [Fact]
    public void ANewCompositeKnowsAnEarlierChoiceAndLeavesItToItsOwner()
    {
        ITarget chosen = TestTarget.Create();
        UserChosenTargetManager manager = new() { Target = chosen };
        CompositeTracker composite = new(new DummyUserChosenTargetManager(), manager);
        Assert.Same(chosen, composite.HighestPriorityTarget?.Target);

        composite.DisposeManagedState();
        Assert.Same(chosen, manager.Target);
        chosen.Die();
        Assert.Null(manager.HighestPriorityTarget);
    }

    [Fact]
    public void ChoosingTwiceDropsTheTargetAndADeadOneGoesQuietly()
    {
        SceneObject marker = Host.Scenes.Active.Create("Marker");
        marker.AddComponent(new Animator());
        TargetIndicatorController indicator = marker.AddComponent<TargetIndicatorController>();
        indicator.Initialise();
        IPrioritisedSoundPlayer sounds = Substitute.For<IPrioritisedSoundPlayer>();
        UserChosenTargetHelper helper = new(new UserChosenTargetManager(), sounds, indicator);
        (ITarget first, ITarget second) = (TestTarget.Create(x: 3), TestTarget.Create(x: 5));

        helper.ToggleChosenTarget(first);
        helper.ToggleChosenTarget(second);
        Assert.Equal((second, true, 5), (helper.UserChosenTarget, marker.IsActive, marker.Transform.Position.X));
        helper.ToggleChosenTarget(second);
        Assert.Equal((null, false), (helper.UserChosenTarget, marker.IsActive));
        helper.ToggleChosenTarget(first);
        first.Die();
        Assert.Equal((null, false), (helper.UserChosenTarget, marker.IsActive));

        sounds.Received(3).PlaySound(PrioritisedSoundKeys.Events.Targetting.NewTarget);
        sounds.Received(1).PlaySound(PrioritisedSoundKeys.Events.Targetting.TargetCleared);
        Assert.Empty(Errors);
    }
}
