using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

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

    public ItemType CurrentlyShownType => CurrentlyShownPanel?.ItemType ?? ItemType.Profile;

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

/// <summary>One of the loadout's lists. It remembers what the player looked at last.</summary>
public class ItemsPanel : Panel
{
    private readonly List<ItemButton> _buttons = [];

    public required ItemType ItemType { get; init; }

    public required ScrollView ScrollRect { get; init; }

    /// <summary>The hidden tiles of locked items too.</summary>
    public IReadOnlyList<ItemButton> AllButtons => _buttons;

    public ItemButton? LastSelectedButton { get; private set; }

    public virtual bool HasUnlockedItem => _buttons.Exists(button => button.IsUnlocked);

    protected LoadoutContext Context { get; private set; } = null!;

    public virtual void Initialise(LoadoutContext context)
    {
        Context = context;
        foreach (ItemContainer container in SceneObject.GetComponentsInChildren<ItemContainer>(includeInactive: true))
            Add(container);
    }

    public ItemButton? GetFirstItemButton() => _buttons.FirstOrDefault();

    /// <summary>What the list shows when it opens.</summary>
    public ItemButton? GetPreferredItemButton() => LastSelectedButton
        ?? _buttons.Find(button => button.IsUnlocked && button.IsInLoadout)
        ?? _buttons.Find(button => button.IsUnlocked)
        ?? GetFirstItemButton();

    public void RegisterSelection(ItemButton button)
    {
        if (button.IsUnlocked)
            LastSelectedButton = button;
    }

    /// <summary>Brings a tile as near to the middle as the list goes.</summary>
    public void ScrollToButton(ItemButton button)
    {
        LayoutGroup.RefreshNow(SceneObject);
        RectTransform content = ScrollRect.Content!;
        float viewWidth = ScrollRect.RectTransform.Width;
        float hiddenWidth = content.Width - viewWidth;
        float middle = content.Transform.InverseTransformPoint(button.SceneObject.RectTransform!.WorldBounds.Centre).X - content.Area.X;
        ScrollRect.NormalisedPosition = new Vector2(hiddenWidth > 0 ? Math.Clamp((middle - viewWidth / 2) / hiddenWidth, 0, 1) : 0, 0);
    }

    protected void Add(ItemContainer container) => _buttons.Add(container.Initialise(this, Context));
}

/// <summary>The list of the player's heckles. There may be hundreds, so most tiles are made a few in each frame while it is shown.</summary>
public sealed class HeckleItemsPanel : ItemsPanel
{
    private const int HeckleInitialBatchSize = 12;
    private const int HeckleBatchPerFrame = 8;

    private Queue<HeckleData> _pendingHeckles = [];

    public event EventHandler? HeckleButtonChanged;

    /// <summary>Carries a <see cref="HeckleItemContainerV2"/>.</summary>
    public required Template HeckleItemContainerV2Prefab { get; init; }

    public override bool HasUnlockedItem => true;

    /// <summary>The tile that was clicked or shown last.</summary>
    public HeckleButtonV2? CurrentHeckleButton
    {
        get;
        set
        {
            field = value;
            HeckleButtonChanged?.Invoke(this, EventArgs.Empty);
        }
    }

    public override void Initialise(LoadoutContext context)
    {
        base.Initialise(context);
        _pendingHeckles = new Queue<HeckleData>(StaticData.Heckles.Where(IsOwned));
        AddPendingHeckles(HeckleInitialBatchSize);
    }

    /// <summary>Only one that the player owns gets a tile.</summary>
    public void AddHeckle(HeckleData heckle)
    {
        if (!IsOwned(heckle))
            return;

        HeckleItemContainerV2 container = HeckleItemContainerV2Prefab.Instantiate(ScrollRect.Content!.SceneObject)
            .GetRequiredComponent<HeckleItemContainerV2>();
        container.Tile.HeckleData = heckle;
        Add(container);
    }

    protected override void OnFrame() => AddPendingHeckles(HeckleBatchPerFrame);

    private static bool IsOwned(HeckleData heckle) => DataProvider.GameModel.PurchasedHeckles.Contains(heckle.Index);

    private void AddPendingHeckles(int most)
    {
        for (int i = 0; i < most && _pendingHeckles.TryDequeue(out HeckleData? heckle); i++)
            AddHeckle(heckle);
    }
}

/// <summary>The loadout's lists.</summary>
public enum ItemType
{
    Hull = 0,
    Factory = 1,
    Defense = 2,
    Offensive = 3,
    Tactical = 4,
    Ultra = 5,
    Ship = 6,
    Aircraft = 7,
    Profile = 8,
    Heckle = 9,
    Captain = 10,
}

/// <summary>Says in which list a building or unit stands.</summary>
public static class ItemTypes
{
    public static ItemType Of(BuildingKey building) => building.BuildingCategory switch
    {
        BuildingCategory.Factory => ItemType.Factory,
        BuildingCategory.Defence => ItemType.Defense,
        BuildingCategory.Offence => ItemType.Offensive,
        BuildingCategory.Tactical => ItemType.Tactical,
        BuildingCategory.Ultra => ItemType.Ultra,
        _ => throw new ArgumentException($"Unknown building category: {building.BuildingCategory}"),
    };

    public static ItemType Of(UnitKey unit) => unit.UnitCategory switch
    {
        UnitCategory.Naval => ItemType.Ship,
        UnitCategory.Aircraft => ItemType.Aircraft,
        _ => throw new ArgumentException($"Unsupported unit category: {unit.UnitCategory}"),
    };
}
