using Ironwake.Buildables.BuildProgress;

namespace Ironwake.Tutorial.Steps.Actions;

/// <summary>Holds a cruiser's work up while something is explained, or hurries it along.</summary>
public sealed class ChangeCruiserBuildSpeedStep(TutorialStepArgs args, CompositeCalculator buildSpeedController, BuildSpeed buildSpeed)
    : ActionStep(args)
{
    protected override void Act() => buildSpeedController.BuildSpeed = buildSpeed;
}
