using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Targets.TargetTrackers;

namespace Ironwake.Scenes.Test.Naval;

/// <summary>The player chooses a target within a boat's range, then one beyond it, then none.</summary>
internal sealed class AttackBoatUserChosenTargetTestGod : TestGodBase
{
    private const float TimeBetweenChoicesInS = 3;

    private readonly UserChosenTargetManager _userChosenTargetManager = new();

    public required ShipController Boat { get; init; }
    public required TestAircraftController InRangeLowPriorityTarget { get; init; }
    public required TestAircraftController InRangeHighPriorityTarget { get; init; }
    public required TestAircraftController OutOfRangeLowPriorityTarget { get; init; }

    public void ChooseInRangeLowPriorityTarget() => Choose(InRangeLowPriorityTarget, "User chooses in range target");

    public void ChooseOutOfRangeLowPriorityTarget() => Choose(OutOfRangeLowPriorityTarget, "User chooses out of range target");

    public void ClearChosenTarget() => Choose(null, "User clears chosen target");

    protected override void Setup(Helper helper)
    {
        Begin(Boat, new BuildableInitialisationArgs(
            helper, enemyCruiser: Right.ParentCruiser, userChosenTargetManager: _userChosenTargetManager));

        InRangeHighPriorityTarget.SetTargetValue(TargetValue.High);
        foreach (TestAircraftController target in All<TestAircraftController>())
        {
            target.UseDummyMovementController = true;
            target.SetTargetType(TargetType.Ships);
            Begin(target, Right);
        }

        helper.Deferrer!.Defer(ChooseInRangeLowPriorityTarget, TimeBetweenChoicesInS);
        helper.Deferrer.Defer(ChooseOutOfRangeLowPriorityTarget, 2 * TimeBetweenChoicesInS);
        helper.Deferrer.Defer(ClearChosenTarget, 3 * TimeBetweenChoicesInS);
    }

    private void Choose(ITarget? target, string message)
    {
        Log.Information(message);
        _userChosenTargetManager.Target = target;
    }
}
