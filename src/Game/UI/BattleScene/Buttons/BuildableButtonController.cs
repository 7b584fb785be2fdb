using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.BattleScene.Buttons.Filters;
using Ironwake.UI.BattleScene.Manager;
using Ironwake.UI.BattleScene.Presentables;
using Ironwake.UI.Filters;
using Ironwake.UI.Sound;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>
/// The button of a building or unit. It is faint while that can't be built, but still takes taps, so that it can say
/// what is lacking.
/// </summary>
public abstract class BuildableButtonController : ClickablePresentableController, IBuildableButton
{
    private IBroadcastingFilter<IBuildable> _shouldBeEnabledFilter = null!;
    private CanvasGroup? _canvasGroup;
    private int _fullDroneCost;
    private int? _affordabilityDroneCost;

    public required BuildableTile Tile { get; init; }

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
        UIManager.UnpeakDetails();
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
