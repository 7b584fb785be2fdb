using Ironwake.UI.BattleScene.Manager;

namespace Ironwake.Tutorial.Steps.Actions;

/// <summary>Closes the informator.</summary>
public sealed class HideItemDetailsStep(TutorialStepArgs args, UIManager uiManager) : ActionStep(args)
{
    protected override void Act() => uiManager.HideItemDetails();
}
