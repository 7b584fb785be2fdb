using Ironwake.UI.ScreensScene.LoadoutScreen.Items;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Categories;

/// <summary>A tab of the loadout.</summary>
public abstract class CategoryButton : CanvasGroupButton
{
    public required ItemType ItemType { get; init; }

    protected abstract ItemFamily Family { get; }

    public virtual void Initialise(LoadoutContext context, ItemPanelsController itemPanels)
    {
        Initialise(context.SoundPlayer, () =>
        {
            itemPanels.ShowItemsPanel(ItemType);
            context.FamilyTracker.Pulse(Family);
        });

        itemPanels.PotentialMatchChange += (_, _) => ShowWhetherOpen(itemPanels);
        ShowWhetherOpen(itemPanels);
    }

    /// <summary>As a click.</summary>
    public void OnClickedAction() => OnClicked();

    private void ShowWhetherOpen(ItemPanelsController itemPanels) =>
        IsSelected = (itemPanels.CurrentlyShownPanel?.ItemType ?? ItemType.Profile) == ItemType;
}
