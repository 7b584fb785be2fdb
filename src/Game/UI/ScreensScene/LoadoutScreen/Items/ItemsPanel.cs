using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Panels;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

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
