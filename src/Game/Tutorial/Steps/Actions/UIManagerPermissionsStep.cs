using Ironwake.UI.BattleScene.Manager;

namespace Ironwake.Tutorial.Steps.Actions;

/// <summary>Says what the player may do with the informator.</summary>
public sealed class UIManagerPermissionsStep(
    TutorialStepArgs args, UIManagerPermissions permissions, bool canShowItemDetails, bool canDismissItemDetails) : ActionStep(args)
{
    protected override void Act()
    {
        permissions.CanShowItemDetails = canShowItemDetails;
        permissions.CanDismissItemDetails = canDismissItemDetails;
    }
}
