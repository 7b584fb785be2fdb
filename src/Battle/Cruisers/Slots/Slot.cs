using System.Collections.ObjectModel;
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Orders;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Interface;
using Ironwake.Tutorial.Highlighting;
using Ironwake.UI;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.Properties;

namespace Ironwake.Cruisers.Slots;

/// <summary>A place for one building on a hull.</summary>
public class Slot : SceneComponent, IClickableEmitter, IHighlightable, IPointerClick, IPointerEnter, IPointerExit, IDrop
{
    private readonly SlotSettings _settings;
    private readonly SettableBroadcastingProperty<IBuilding?> _building = new(null);

    private ICruiser _parentCruiser = null!;
    private SceneObject _slotImage = null!;
    private SceneObject _buildingPlacementPoint = null!;
    private Vector2 _size;
    private DelayedCall? _clearing;
    private ParticleSystem _buildingPlacementFeedback = null!;

    // The pointer can pass over a hull that is not initialised yet.
    private SceneObject? _buildingPlacementBeacon;

    private DelayedCall? _placementFeedbackEnd;

    public Slot(SlotSettings settings)
    {
        _settings = settings;
        Building = new BroadcastingProperty<IBuilding?>(_building);
    }

    public event EventHandler? Clicked;

    public SlotType Type => _settings.Type;

    public BuildingFunction BuildingFunctionAffinity => _settings.Affinity;

    public float Index => _settings.Index;

    /// <summary>True while no building stands here, not even the wreck of one.</summary>
    public bool IsFree => _building.Value is null;

    /// <summary>The boosts for whatever stands here.</summary>
    public ObservableCollection<IBoostProvider> BoostProviders { get; } = [];

    /// <summary>The slots before and behind this one, of whatever kind.</summary>
    public IReadOnlyList<Slot> NeighbouringSlots { get; private set; } = [];

    public IBroadcastingProperty<IBuilding?> Building { get; }

    public SlotId Id { get; private set; }

    /// <summary>How many buildings have been put here, the one that stands included.</summary>
    public int NumOfPlacements { get; private set; }

    public Vector2 Position => Transform.Position2D;

    /// <summary>The point on which a building stands.</summary>
    public Vector2 BuildingPlacementPoint => _buildingPlacementPoint.Transform.Position2D;

    /// <summary>Whether the player sees the place and can tap it.</summary>
    public bool IsVisible
    {
        get => FindImage("getter") is { IsActive: true };
        set => FindImage("setter")?.IsActive = value;
    }

    public void Initialise(ICruiser parentCruiser, int number, IReadOnlyList<Slot> neighbouringSlots)
    {
        Id = new SlotId(parentCruiser.Faction, number);
        _parentCruiser = parentCruiser;
        NeighbouringSlots = neighbouringSlots;

        _slotImage = SceneObject.GetChild("SlotImage");
        _size = _slotImage.GetRequiredComponent<SpriteRenderer>().Bounds.Size;
        _buildingPlacementPoint = SceneObject.GetChild("BuildingPlacementPoint");
        InitialisePlacementFeedback();

        BoostFeedback boostFeedback = new(
            new StageObjectIW(SceneObject.GetChild("BoostFeedback/SingleBoostEffect")),
            new StageObjectIW(SceneObject.GetChild("BoostFeedback/DoubleBoostEffect")));
        _ = new SlotBoostFeedbackMonitor(this, boostFeedback);
    }

    /// <summary>Puts a building here, or frees the place.</summary>
    public void SetBuilding(IBuilding? building)
    {
        if (_building.Value is { } formerBuilding)
            formerBuilding.Destroyed -= OnBuildingDestroyed;

        if (building is not null)
            NumOfPlacements++;
        _building.Value = building;
        if (building is null)
            return;

        PlaceBuilding(building);
        building.Destroyed += OnBuildingDestroyed;
    }

    /// <summary>Frees the place at once for a building that takes over from the one here.</summary>
    public void ClearForReplacement()
    {
        _clearing?.Cancel();
        if (IsFree)
            return;

        ShowExplosion();
        SetBuilding(null);
    }

    public HighlightArgs CreateHighlightArgs(HighlightArgsFactory highlightArgsFactory) =>
        highlightArgsFactory.CreateForInStageObject(_slotImage.Transform.Position2D, _size);

    public void OnPointerClick(PointerEvent pointer) => OnChosen();

    public void OnDrop(PointerEvent pointer) => OnChosen();

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (SceneObject.Scene?.Find<BuildableClickAndDrag>() is { ClickAndDragging: true })
            _buildingPlacementBeacon?.IsActive = true;
    }

    public void OnPointerExit(PointerEvent pointer) => _buildingPlacementBeacon?.IsActive = false;

    /// <summary>Shows for a moment that a building has been placed here, or hides that sign.</summary>
    public void ControlBuildingPlacementFeedback(bool active)
    {
        _buildingPlacementBeacon?.IsActive = false;
        _slotImage.IsActive = active;
        _buildingPlacementFeedback.SceneObject.IsActive = active;
        _placementFeedbackEnd?.Cancel();
        _placementFeedbackEnd = CallAfter(_buildingPlacementFeedback.Settings.DurationInS, StopBuildingPlacementFeedback);
    }

    public void StopBuildingPlacementFeedback()
    {
        _placementFeedbackEnd?.Cancel();
        _buildingPlacementFeedback.SceneObject.IsActive = false;
        _slotImage.IsActive = false;
    }

    protected virtual void ShowExplosion() => PrefabFactory.ShowExplosion(ExplosionType.BombExplosion, Transform.Position);

    private SceneObject? FindImage(string accessor)
    {
        if (_slotImage is null)
            Log.Warning($"[Slot] IsVisible {accessor}: _renderer is null on {SceneObject.Name}. Slot may not be fully initialized.");
        return _slotImage;
    }

    private void PlaceBuilding(IBuilding building)
    {
        Vector2 rootToMiddle = building.Position - building.PuzzleRootPoint;
        building.Rotation = Transform.Rotation;
        building.Position = BuildingPlacementPoint + Transform.TransformDirection(rootToMiddle);

        Vector2 offset = building.HealthBar.Offset;
        building.HealthBar.Offset = Transform.IsMirrored ? offset with { X = -offset.X } : offset;
    }

    private void OnBuildingDestroyed(object? sender, DestroyedEventArgs e)
    {
        ShowExplosion();
        if (FactoryProvider.Rules.SlotClearingTimeInS is > 0 and float clearingTimeInS)
            _clearing = CallAfter(clearingTimeInS, () => SetBuilding(null));
        else
            SetBuilding(null);
    }

    private void InitialisePlacementFeedback()
    {
        _buildingPlacementFeedback = _slotImage.GetChild("BuildingPlacedFeedback").GetRequiredComponent<ParticleSystem>();
        _buildingPlacementBeacon = _slotImage.GetChild("BuildingPlacementBeacon");
    }

    private void OnChosen()
    {
        if (IsVisible && IsFree && _parentCruiser.SelectedBuildingPrefab is { } building)
            FactoryProvider.Orders.PlaceBuilding(this, building);

        Clicked?.Invoke(this, EventArgs.Empty);
    }
}

/// <summary>Tells whether the player is dragging a building from the menu to the cruiser.</summary>
public sealed class BuildableClickAndDrag : SceneComponent
{
    public bool ClickAndDragging { get; set; }
}
