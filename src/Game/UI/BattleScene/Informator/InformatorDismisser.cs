using Ironwake.UI.BattleScene.Manager;

namespace Ironwake.UI.BattleScene.Informator;

/// <summary>Lets a tap on sky or sea drop the selection.</summary>
public sealed class InformatorDismisser
{
    public InformatorDismisser(IClickableEmitter background, UIManager uiManager) =>
        background.Clicked += (_, _) => uiManager.HideItemDetails();
}
