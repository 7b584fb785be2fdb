using Ironwake.Buildables.Boost;

namespace Ironwake.Tutorial.Steps.Actions;

/// <summary>Ends what an <see cref="AddBoostStep"/> began.</summary>
public sealed class RemoveBoostStep(TutorialStepArgs args, ICollection<IBoostProvider> boostProviders, IBoostProvider boost) : ActionStep(args)
{
    protected override void Act() => boostProviders.Remove(boost);
}
