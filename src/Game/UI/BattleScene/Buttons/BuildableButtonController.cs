using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>
/// The button of a building or unit. It is faint while that can't be built, but still takes taps: they show what it is, and
/// a voice says what is lacking.
/// </summary>
public abstract class BuildableButtonController : ClickablePresentableController, IButton, IPresentable, IDismissableEmitter
{
    private IBroadcastingFilter<IBuildable> _shouldBeEnabledFilter = null!;
    private CanvasGroup? _canvasGroup;
    private int _fullDroneCost;
    private int? _affordabilityDroneCost;

    public required BuildableTile Tile { get; init; }

    /// <summary>The template that it stands for.</summary>
    public IBuildable Buildable { get; private set; } = null!;

    /// <summary>Whether it can be built now.</summary>
    public virtual bool IsMatch => _shouldBeEnabledFilter is AffordableBuildableFilter drones
        ? drones.IsMatchWithExtraDrones(Buildable, (_affordabilityDroneCost ?? GetFullDroneCost()) - Buildable.NumOfDronesRequired)
        : _shouldBeEnabledFilter.IsMatch(Buildable);

    protected UIManager UIManager { get; private set; } = null!;

    protected override bool Disable => false;

    protected override CanvasGroup? CanvasGroup => _canvasGroup;

    protected override SoundKey? ClickSound => SoundKeys.UI.Click;

    /// <summary>With what the player's variant adds.</summary>
    public int GetFullDroneCost() => _fullDroneCost;

    /// <param name="affordabilityCost">The drones that the cruiser must have now.</param>
    public void SetUpgradeDroneCosts(int displayedCost, int affordabilityCost) => ShowCost(displayedCost, affordabilityCost);

    public void ClearUpgradeDroneCosts() => ShowCost(GetFullDroneCost(), affordabilityCost: null);

    /// <summary>Does what a click does, while its menu is open.</summary>
    public void TriggerClick() => OnClicked();

    public override void OnPointerEnter(PointerEvent pointer)
    {
        base.OnPointerEnter(pointer);
        if (IsPresented)
            HandleHover();
    }

    public override void OnPointerExit(PointerEvent pointer)
    {
        base.OnPointerExit(pointer);
        UIManager.UnpeekDetails();
    }

    protected void Initialise(BattleHudArgs args, IBuildable buildable, int variantIndex)
    {
        _canvasGroup = SceneObject.GetRequiredComponent<CanvasGroup>();
        Initialise(args.UISoundPlayer);

        Buildable = buildable;
        UIManager = args.UIManager;
        SceneObject.Name = buildable.PrefabName;
        _fullDroneCost = args.PlayerCruiser.FindDronesRequired(buildable);
        Tile.Show(buildable, VariantCatalog.GetSprite(variantIndex));

        _shouldBeEnabledFilter = args.Filters.BuildableButtonVisibilityFilter;
        _shouldBeEnabledFilter.PotentialMatchChange += OnPotentialMatchChange;
        ClearUpgradeDroneCosts();
    }

    /// <summary>A menu that slides away takes no more clicks, not even the release of the press that has closed it.</summary>
    protected override void OnClicked()
    {
        if (!IsPresented)
            return;

        base.OnClicked();
        HandleClick();
    }

    protected override void OnGone()
    {
        base.OnGone();
        _shouldBeEnabledFilter?.PotentialMatchChange -= OnPotentialMatchChange;
    }

    protected abstract void HandleClick();

    protected abstract void HandleHover();

    protected void OnPotentialMatchChange(object? sender, EventArgs e) => UpdateEnabled();

    protected void UpdateEnabled()
    {
        Enabled = IsMatch;
        _canvasGroup!.CatchesPointer = true;
    }

    private void ShowCost(int displayedCost, int? affordabilityCost)
    {
        _affordabilityDroneCost = affordabilityCost;
        Tile.DroneLevel.Text = $"{displayedCost}";
        UpdateEnabled();
    }
}

/// <summary>What is seen of a build button.</summary>
public sealed class BuildableTile
{
    public required Image BuildableImage { get; init; }

    public required Label BuildableName { get; init; }

    /// <summary>The drones that it takes.</summary>
    public required Label DroneLevel { get; init; }

    /// <summary>Shown only for a variant.</summary>
    public required Image UpgradeIcon { get; init; }

    public void Show(IBuildable buildable, Sprite? variantIcon)
    {
        BuildableName.Text = buildable.Name;
        BuildableImage.Sprite = buildable.Sprite;
        UpgradeIcon.Sprite = variantIcon;
        UpgradeIcon.IsEnabled = variantIcon is not null;
    }
}

/// <summary>Lets the button of what the informator shows look chosen.</summary>
public sealed class BuildableButtonColourController
{
    private readonly Dictionary<ITarget, BuildableButtonController> _buildableToButton = [];
    private BuildableButtonController? _selectedButton;

    public BuildableButtonColourController(IBroadcastingProperty<ITarget?> selectedItem, IEnumerable<BuildableButtonController> buttons)
    {
        foreach (BuildableButtonController button in buttons)
            _buildableToButton.TryAdd(button.Buildable, button);

        selectedItem.ValueChanged += (_, _) => Select(selectedItem.Value);
    }

    private void Select(ITarget? item)
    {
        _selectedButton?.IsSelected = false;
        _selectedButton = item is null ? null : _buildableToButton.GetValueOrDefault(item);
        _selectedButton?.IsSelected = true;
    }
}

/// <summary>What a tap on a build button does. A refusal is always spoken.</summary>
public abstract class BuildableClickHandler(BattleHudArgs args)
{
    protected BattleHudArgs Args => args;

    protected void RefuseAsUnaffordable() => Refuse(PrioritisedSoundKeys.Events.Drones.NotEnoughDronesToBuild);

    protected void Refuse(PrioritisedSoundKey reason)
    {
        args.UIManager.HideSlotsIfCannotAfford();
        args.Announcer.PlaySound(reason);
    }
}
