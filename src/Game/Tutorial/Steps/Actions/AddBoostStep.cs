using Ironwake.Buildables.Boost;

namespace Ironwake.Tutorial.Steps.Actions;

/// <summary>Boosts a side's aircraft or guns, to spare the player a wait.</summary>
public sealed class AddBoostStep(TutorialStepArgs args, ICollection<IBoostProvider> boostProviders, IBoostProvider boost) : ActionStep(args)
{
    protected override void Act() => boostProviders.Add(boost);
}
