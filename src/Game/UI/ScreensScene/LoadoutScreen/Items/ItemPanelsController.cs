using Ironwake.Data;
using Ironwake.Engine;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>Shows one of the lists below its object at a time.</summary>
public sealed class ItemPanelsController : SceneComponent
{
    private readonly Dictionary<ItemType, ItemsPanel> _typeToPanel = [];
    private ItemDetailsManager? _itemDetailsManager;

    /// <summary>Raised whenever <see cref="CurrentlyShownPanel"/> is set.</summary>
    public event EventHandler? PotentialMatchChange;

    /// <summary>Nothing while the profile is shown.</summary>
    public ItemsPanel? CurrentlyShownPanel
    {
        get;
        private set
        {
            field?.Hide();
            field = value;
            field?.Show();
            PotentialMatchChange?.Invoke(this, EventArgs.Empty);
        }
    }

    /// <returns>The tiles of all lists.</returns>
    public IReadOnlyList<ItemButton> Initialise(LoadoutContext context, ItemType defaultItemTypeToShow)
    {
        _itemDetailsManager = context.DetailsManager;
        foreach (ItemsPanel panel in SceneObject.GetComponentsInChildren<ItemsPanel>(includeInactive: true))
        {
            panel.Initialise(context);
            _typeToPanel.Add(panel.ItemType, panel);
        }

        CurrentlyShownPanel = GetPanel(defaultItemTypeToShow);
        return [.. _typeToPanel.Values.SelectMany(panel => panel.AllButtons)];
    }

    public ItemsPanel GetPanel(ItemType itemType) => _typeToPanel[itemType];

    public bool IsMatch(ItemType itemType) => CurrentlyShownPanel?.ItemType == itemType;

    /// <summary>Shows a list and the details of its preferred item, or the profile in place of both.</summary>
    public void ShowItemsPanel(ItemType itemType)
    {
        if (_itemDetailsManager is null)
        {
            Log.Warning("ItemPanelsController.ShowItemsPanel called before panel initialisation.");
        }
        else if (itemType == ItemType.Profile)
        {
            CurrentlyShownPanel = null;
            _itemDetailsManager.ShowProfile();
        }
        else if (_typeToPanel.TryGetValue(itemType, out ItemsPanel? panel))
        {
            CurrentlyShownPanel = panel;
            if (panel.GetPreferredItemButton() is not { } preferred)
                return;

            preferred.ShowDetails();
            panel.ScrollRect.Reveal(preferred.SceneObject.RectTransform!);
        }
        else
        {
            Log.Warning($"No Panel for {itemType}");
        }
    }

    public void AddHeckle(HeckleData heckle) => ((HeckleItemsPanel)GetPanel(ItemType.Heckle)).AddHeckle(heckle);
}
