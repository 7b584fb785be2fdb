/*
 * Initialises the one target indicator first and then hands it to the scene's target buttons, so
 * that they share it and find it ready; HideTargetIndicator hides it on request.
 */
using Ironwake.Targets.TargetTrackers;

namespace Ironwake.Scenes.Test.UI;

/// <summary>The battle's target indicator, at every zoom.</summary>
internal sealed class TargetIndicatorTestGod : NavigationTestGod
{
    public required TargetIndicatorController TargetIndicator { get; init; }

    public void HideTargetIndicator() => TargetIndicator.Hide();

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        TargetIndicator.Initialise();
        foreach (TargetButton button in All<TargetButton>())
            button.Initialise(TargetIndicator);
    }
}
