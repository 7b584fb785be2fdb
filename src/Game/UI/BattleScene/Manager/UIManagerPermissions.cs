namespace Ironwake.UI.BattleScene.Manager;

/// <summary>What the tutorial lets the player do with the informator. Nothing, at first.</summary>
public sealed class UIManagerPermissions
{
    public bool CanShowItemDetails { get; set; }

    public bool CanDismissItemDetails { get; set; }
}
