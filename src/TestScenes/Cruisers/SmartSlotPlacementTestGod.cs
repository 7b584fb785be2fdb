/*
 * Puts buildings into the slots of every cruiser region on the board and judges whether they fit
 * the room the hull leaves. GetStageObjects collects the regions and must run before Setup, which
 * hands each one the shared camera switcher and the list of buildings. The static checks work in
 * two ways: IsWellFilled looks at a building on a real slot, ReportMisfits at the prefabs of all
 * buildings, and both rest on Fits.
 */
using Ironwake.Content.Recipes.Hulls;
using Ironwake.Cruisers.Slots;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Cruisers;

/// <summary>Fills every slot of a board of cruisers, to judge how buildings stand on them.</summary>
internal sealed class SmartSlotPlacementTestGod : TestGodBase
{
    private const float ToleranceInM = 0.02f;

    private readonly CameraSwitcher _cameraSwitcher = new();
    /// <summary>
    /// Filled by GetStageObjects; until then Slots yields nothing.
    /// </summary>
    private List<CruiserRegionController> _cruiserRegions = [];

    public required PrefabKeyName DeckSlotBuilding { get; init; }

    public required PrefabKeyName PlatformSlotBuilding { get; init; }

    public required PrefabKeyName MastSlotBuilding { get; init; }

    public IEnumerable<Slot> Slots => _cruiserRegions.SelectMany(region => region.Cruiser.SlotAccessor.GetEverySlot());

    /// <summary>Whether a finished building stands on the slot, within the room that the hull leaves there.</summary>
    public static bool IsWellFilled(Slot slot) =>
        slot.Building.Value is { BuildableState: BuildableState.Completed } building && Fits(building, slot.Type, slot.Position);

    /// <summary>Logs an error that names those of the game's buildings that are too large for their type of slot.</summary>
    public static void ReportMisfits()
    {
        List<string> misfits = [];
        foreach (BuildingKey key in Buildings.AllKeys)
        {
            // The prefab stands on no slot, so its own PuzzleRootPoint serves as the foot from
            // which the room is measured.
            IBuilding building = PrefabFactory.GetBuildingWrapperPrefab(key).Buildable;
            SlotType type = building.SlotSpecification.SlotType;
            if (!Fits(building, type, building.PuzzleRootPoint) || !PictureFits(building, type))
                misfits.Add($"{key.PrefabName} {building.Size} on {type}");
        }

        if (misfits.Count > 0)
            Log.Error($"Too large for their slots: {string.Join(", ", misfits)}");
    }

    public void ShowOverview() => _cameraSwitcher.ActiveCamera = MainCamera;

    protected override List<SceneObject> GetStageObjects()
    {
        _cruiserRegions = All<CruiserRegionController>();
        // This sets each region's Cruiser, which the next line reads.
        _cruiserRegions.ForEach(region => region.StaticInitialise());
        return [.. _cruiserRegions.Select(region => region.Cruiser.SceneObject)];
    }

    protected override void Setup(Helper helper)
    {
        // The order counts: each name takes all free slots of its type, so of two names with the
        // same slot type the first leaves none for the second.
        PrefabKeyName[] keyNames =
        [
            PrefabKeyName.Building_NavalFactory, PrefabKeyName.Building_DroneStation,
            DeckSlotBuilding, PlatformSlotBuilding, MastSlotBuilding,
        ];
        ShowOverview();
        foreach (CruiserRegionController region in _cruiserRegions)
            region.Initialise(_cameraSwitcher, helper, keyNames);
    }

    private static bool PictureFits(IBuilding building, SlotType type)
    {
        // Only sizes are compared, not places. A picture smaller than the room gives a negative
        // overhang and passes; one that is 0.03 too wide fails, whatever its height.
        Vector2 picture = building.StageObject.GetChild("Base/Picture").GetRequiredComponent<SpriteRenderer>().Sprite!.Size;
        Vector2 overhang = picture - SlotFootprints.FindArea(type, Vector2.Zero).Size;
        return MathF.Max(overhang.X, overhang.Y) < ToleranceInM;
    }

    private static bool Fits(IBuilding building, SlotType type, Vector2 foot)
    {
        // A shape inside the room leaves the union as large as the room, so the distance is 0. One
        // that sticks out by 0.5 on one side makes it 0.5 and fails. Each shape is judged alone,
        // and a building without shapes on its stage object passes.
        Rect room = SlotFootprints.FindArea(type, foot);
        return building.StageObject.GetComponents<Shape>()
            .All(shape => Vector2.Distance(room.Union(shape.Bounds).Size, room.Size) < ToleranceInM);
    }
}
