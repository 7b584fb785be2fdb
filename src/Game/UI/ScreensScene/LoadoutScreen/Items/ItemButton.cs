using Ironwake.Buildables;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>A tile of the loadout's lists. A click shows its item; its tick box changes the loadout.</summary>
public abstract class ItemButton : CanvasGroupButton
{
    private const string NoName = "…";

    private Colour _ownColour;

    public required ItemButtonControls Controls { get; init; }

    /// <summary>The item's template, if the tile has been given it.</summary>
    public abstract IComparableItem? Item { get; }

    /// <summary>Nothing for an item that has no template.</summary>
    public abstract PrefabKey? ItemKey { get; }

    public abstract bool IsInLoadout { get; }

    public bool IsUnlocked => SceneObject.IsActive;

    /// <summary>Whether the tile is marked as that of an item on display.</summary>
    public bool IsOnDisplay
    {
        get;
        set
        {
            field = value;
            IsSelected = value;
            Controls.ItemImage.Colour = value ? Colour.White : _ownColour;
            Controls.VariantFeedback.IsVisible = value;
        }
    }

    protected static Loadout Loadout => DataProvider.GameModel.PlayerLoadout;

    protected abstract ItemFamily Family { get; }

    protected LoadoutContext Context { get; private set; } = null!;

    protected ItemsPanel ItemsPanel { get; private set; } = null!;

    protected override bool ShowPressedFeedback => false;

    protected override bool ShowHoverFeedback => false;

    public virtual void Initialise(LoadoutContext context, ItemsPanel itemsPanel)
    {
        Initialise(context.SoundPlayer);
        (Context, ItemsPanel, _ownColour) = (context, itemsPanel, Controls.ItemImage.Colour);
        IsOnDisplay = false;
        Controls.ToggleSelectionButton.ReplaceListeners(OnSelectionButtonClicked);
        context.FamilyTracker.ComparingFamily.ValueChanged += OnComparingFamilyChanged;
        RefreshEquippedState();
    }

    /// <summary>Shows the item, without a sound and without a pulse.</summary>
    public abstract void ShowDetails();

    /// <summary>Reads anew what the loadout says of the item.</summary>
    public virtual void RefreshEquippedState() => Controls.SelectedFeedback.IsActive = IsInLoadout;

    /// <param name="variantIndex">-1 for none.</param>
    public void ShowVariant(int variantIndex)
    {
        Controls.VariantIcon.Sprite = VariantCatalog.GetSprite(variantIndex);
        Controls.VariantFeedback.SceneObject.IsActive = Controls.VariantIcon.Sprite is not null;
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        Context.FamilyTracker.SetComparingFamily(Family);
        ShowDetails();
        Context.FamilyTracker.SetComparingFamily(null);
    }

    protected virtual void OnSelectionButtonClicked()
    {
        if (!IsOnDisplay)
            OnClicked();
    }

    protected void ShowItem(string? name, Sprite? picture)
    {
        Controls.ItemName.Text = string.IsNullOrEmpty(name) ? NoName : name;
        Controls.ItemImage.Sprite = picture;
        Controls.ItemImage.IsEnabled = picture is not null;
    }

    private void OnComparingFamilyChanged(object? sender, EventArgs e)
    {
        Enabled = Context.FamilyTracker.Allows(Family);
        Controls.SelectedFeedback.IsActive = IsInLoadout;
    }
}
