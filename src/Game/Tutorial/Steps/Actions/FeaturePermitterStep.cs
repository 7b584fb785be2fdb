using Ironwake.UI.Filters;

namespace Ironwake.Tutorial.Steps.Actions;

/// <summary>Gives the player a control, or takes it away.</summary>
public sealed class FeaturePermitterStep(TutorialStepArgs args, IPermitter featurePermitter, bool enableFeature) : ActionStep(args)
{
    protected override void Act() => featurePermitter.IsMatch = enableFeature;
}
