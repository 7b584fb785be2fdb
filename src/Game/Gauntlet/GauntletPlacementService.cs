using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Cameras.Helpers;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Gauntlet;

/// <summary>The rules of the hand in battle: a card is selected, and then paid for and placed, or sold.</summary>
public sealed class GauntletPlacementService : IManagedDisposable
{
    private const int NoSelection = -1;

    private readonly GauntletRunModel _run;
    private readonly Cruiser _playerCruiser;
    private readonly UIManager _uiManager;
    private readonly PlayerCruiserFocusHelper _focusHelper;
    private readonly GauntletCardVariants _variants;
    private readonly GauntletUnitSpawner _unitSpawner;

    // What the informator shows for the selected card.
    private ITarget? _shownTemplate;

    /// <param name="variants">The cruiser's own chooser.</param>
    public GauntletPlacementService(
        GauntletRunModel run, Cruiser playerCruiser, UIManager uiManager, PlayerCruiserFocusHelper focusHelper, GauntletCardVariants variants)
    {
        _run = run;
        _playerCruiser = playerCruiser;
        _uiManager = uiManager;
        _focusHelper = focusHelper;
        _variants = variants;
        _unitSpawner = new GauntletUnitSpawner(playerCruiser);
        playerCruiser.BuildingStarted += OnBuildingStarted;
        GauntletEconomy.WalletChanged += OnWalletChanged;
    }

    /// <summary>The hand, the selection or the credits have changed.</summary>
    public event EventHandler? Changed;

    public int SelectedHandIndex { get; private set; } = NoSelection;

    public GauntletDeckCard? SelectedCard => _run.Deck.ElementAtOrDefault(SelectedHandIndex);

    public static int GetPlacementCost(GauntletDeckCard card) => GauntletEconomy.GetPlacementPrice(card);

    public static int GetSellPrice(GauntletDeckCard card) => card.WasGiven ? 0 : GauntletEconomy.GetSellPrice(GetPlacementCost(card));

    public bool CanAfford(GauntletDeckCard card) => _run.Credits >= GetPlacementCost(card);

    /// <summary>Only the selected card's building may be begun, and only if it can be paid for.</summary>
    public bool CanPlace(BuildingKey building) => SelectedCard is { } card && card.PrefabName == building.PrefabName && CanAfford(card);

    public void SelectHandCard(int handIndex)
    {
        if (!GauntletDeckManager.IsInHand(_run, handIndex))
        {
            ClearSelection();
            return;
        }

        // Whoever has looked elsewhere since the last card is shown again where this one goes.
        Deselect();
        Select(handIndex);
        if (SelectedCard!.BuildingKey is { } building)
            ShowBuilding(building);
        else
            _uiManager.ShowUnitDetails(PrefabFactory.GetUnitWrapperPrefab(SelectedCard.Key).Buildable);
        _shownTemplate = _uiManager.ShownItem;
        Changed?.Invoke(this, EventArgs.Empty);
    }

    public void ClearSelection()
    {
        _uiManager.HideItemDetails();
        Deselect();
    }

    /// <summary>Lets go of the card once the player has tapped something else, which the button beside it would seem to sell.</summary>
    public void FollowInformator()
    {
        if (SelectedHandIndex != NoSelection && _uiManager.ShownItem != _shownTemplate)
            Deselect();
    }

    public bool TryPlaceSelectedUnit()
    {
        if (SelectedCard is not { UnitKey: { } unit } card || !CanAfford(card) || !_unitSpawner.CanSpawnUnit(unit))
            return false;

        _unitSpawner.Spawn(unit);
        ConsumeSelectedCard(-GetPlacementCost(card));
        return true;
    }

    public bool TrySellSelectedHandCard()
    {
        if (SelectedCard is not { } card)
            return false;

        ConsumeSelectedCard(GetSellPrice(card));
        return true;
    }

    public void DisposeManagedState()
    {
        _playerCruiser.BuildingStarted -= OnBuildingStarted;
        GauntletEconomy.WalletChanged -= OnWalletChanged;
    }

    private void Select(int handIndex)
    {
        SelectedHandIndex = handIndex;
        _variants.Card = SelectedCard;
        _playerCruiser.SelectedBuildingPrefab = null;
        _uiManager.HideSlotsIfCannotAfford();
    }

    private void Deselect()
    {
        Select(NoSelection);
        Changed?.Invoke(this, EventArgs.Empty);
    }

    private void ShowBuilding(BuildingKey key)
    {
        IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(key);
        _uiManager.SelectBuilding(template.Buildable);
        if (!CanPlace(key))
            return;

        _uiManager.SelectBuildingFromMenu(template);
        if (template.Buildable.SlotSpecification.SlotType == SlotType.Bow)
            _focusHelper.FocusOnPlayerBowSlotIfNeeded();
        else
            _focusHelper.FocusOnPlayerCruiserIfNeeded();
    }

    private void ConsumeSelectedCard(int credits)
    {
        _run.Credits += credits;
        GauntletDeckManager.ConsumeCard(_run, SelectedHandIndex);

        // Whoever has no card left could only watch.
        if (_run.Deck.Count == 0)
            GauntletDeckManager.FillToMinimumHandSize(_run);
        ClearSelection();
    }

    private void OnBuildingStarted(object? sender, BuildingStartedEventArgs e)
    {
        if (SelectedCard is { IsBuilding: true } card && card.PrefabName == e.StartedBuilding.PrefabName)
            ConsumeSelectedCard(-Math.Min(_run.Credits, GetPlacementCost(card)));
    }

    private void OnWalletChanged(object? sender, EventArgs e) => Changed?.Invoke(this, EventArgs.Empty);
}

/// <summary>Launches the player's unit cards from far astern, as long as there is room for them.</summary>
public sealed class GauntletUnitSpawner(Cruiser playerCruiser)
{
    private static readonly Vector2 NavalSpawnPoint = new(-55, Constants.WATER_LINE);
    private static readonly Vector2 AircraftSpawnPoint = new(-55, 8);

    public bool CanSpawnUnit(UnitKey key) =>
        playerCruiser.UnitMonitor.AliveUnits.Count(unit => unit.Category == key.UnitCategory)
        < (key.UnitCategory == UnitCategory.Naval ? GauntletConstants.PlayerShipCap : GauntletConstants.PlayerAircraftCap);

    public void Spawn(UnitKey key)
    {
        IUnit template = PrefabFactory.GetUnitWrapperPrefab(key).Buildable;
        ReadyUnits.Launch(
            template, key.UnitCategory == UnitCategory.Naval ? NavalSpawnPoint + new Vector2(0, template.YSpawnOffset) : AircraftSpawnPoint, playerCruiser);
    }
}

/// <summary>Gives what is placed the variant of the card that is being played. The loadout has no say in the Gauntlet.</summary>
public sealed class GauntletCardVariants : IVariantChooser
{
    public GauntletDeckCard? Card { get; set; }

    public int ChooseBuildingVariant(string prefabName) =>
        Card?.PrefabName == prefabName && Card.TryGetVariantIndex(out int variantIndex) ? variantIndex : VariantFeatureFlags.NoVariantIndex;

    public int ChooseUnitVariant(string prefabName, string? factoryVariantType) => ChooseBuildingVariant(prefabName);
}
