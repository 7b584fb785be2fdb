using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.UI.Cameras;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;

namespace Ironwake.Scenes.BattleScene.Scripts;

/// <summary>
/// Plays a battle's script, one point after the other, until it is disabled. A point that is wrongly written is logged and
/// given up, and the next one runs.
/// </summary>
public sealed class BattleSequencer(BattleScript script) : SceneComponent
{
    private const float LineDurationInS = 5;
    private const float MillisecondsInS = 1000;

    /// <summary>By <see cref="Faction"/>: the player's, then the enemy's.</summary>
    public required IReadOnlyList<Cruiser> Cruisers { get; init; }

    public required CameraComponents CameraComponents { get; init; }

    public required SpeechBubbles Bubbles { get; init; }

    /// <summary>How many points have had their turn.</summary>
    public int NumOfPointsProcessed { get; private set; }

    public void StartF()
    {
        if (script.OverrideMaxOrthographicSize > 0)
        {
            CameraComponents.ApplyMaxOrthographicSizeOverride(script.OverrideMaxOrthographicSize);
            Log.Information($"[BattleSequencer] Overriding max orthographic size to {script.OverrideMaxOrthographicSize}");
        }

        StartRoutine(Play());
    }

    private static void Apply(BoostAction action, Cruiser cruiser)
    {
        BoostStats boost = new(action.BoostType, action.BoostAmount);
        if (action.Operation != BoostOp.Add)
            cruiser.RemoveBoost(boost);
        if (action.Operation != BoostOp.Remove)
            cruiser.AddBoost(boost);
    }

    private static bool IsHull(PrefabKeyName name) => name < PrefabKeyName.Building_AirFactory;

    private static bool IsUnit(PrefabKeyName name) => name >= PrefabKeyName.Unit_Bomber;

    private static void RefuseHull(object action) => Log.Error($"Can't instantiate cruisers through BattleSequencer.\n{action}");

    /// <returns>Whether the point may go on.</returns>
    private static bool TryApply(BuildingAction action, Cruiser cruiser)
    {
        if (action.Operation == BuildingOp.Destroy)
        {
            foreach (Slot slot in cruiser.SlotAccessor.GetEverySlot().Where(slot => IsAskedFor(slot, action)))
                slot.Building.Value?.Destroy();
            return true;
        }

        if (IsHull(action.PrefabKeyName))
        {
            RefuseHull(action);
            return false;
        }

        if (IsUnit(action.PrefabKeyName))
        {
            Log.Error($"Invalid BuildingAction: {action}");
            return false;
        }

        return TryBuild(action, cruiser);
    }

    private static bool TryBuild(BuildingAction action, Cruiser cruiser)
    {
        IBuildableWrapper<IBuilding> template =
            PrefabFactory.GetBuildingWrapperPrefab(StaticPrefabKeyHelper.GetPrefabKey<BuildingKey>(action.PrefabKeyName));
        if (FindSlot(action, cruiser, template.Buildable.SlotSpecification.SlotType) is not { } slot)
            return false;

        if (slot.Building.Value is { IsDestroyed: false })
        {
            Log.Error($"[BattleSequencer] Requested SlotID={action.SlotID} for {action.PrefabKeyName}, but that slot is occupied.");
            return false;
        }

        // A point may destroy what stands there first, as the opponent builds too.
        slot.ClearForReplacement();

        // Building chooses the template, which would take the place of the one that the player is about to put down.
        IBuildableWrapper<IBuilding>? chosen = cruiser.SelectedBuildingPrefab;
        cruiser.ConstructBuilding(template, slot, action.IgnoreBuildTime, ignoreDroneRequirement: true);
        cruiser.SelectedBuildingPrefab = chosen;
        return true;
    }

    private static Slot? FindSlot(BuildingAction action, Cruiser cruiser, SlotType type)
    {
        if (cruiser.SlotAccessor.GetAllSlots(type).FirstOrDefault(slot => IsAskedFor(slot, action)) is { } askedFor)
            return askedFor;

        IReadOnlyList<Slot> free = cruiser.SlotAccessor.GetFreeSlots(type);
        if (free.Count > 0)
            return free[Math.Min(action.SlotID, free.Count - 1)];

        Log.Error($"[BattleSequencer] No free {type} slots available for {action.PrefabKeyName} (requested SlotID={action.SlotID}).");
        LogSlotDiagnostics(cruiser, type);
        return null;
    }

    private static bool IsAskedFor(Slot slot, BuildingAction action) => MathF.Round(slot.Index) == action.SlotID;

    private static void LogSlotDiagnostics(Cruiser cruiser, SlotType type)
    {
        IReadOnlyList<Slot> slots = cruiser.SlotAccessor.GetAllSlots(type);
        Log.Information($"[BattleSequencer Slot Diagnostics] Cruiser: {cruiser.Name}");
        foreach (Slot slot in slots)
            Log.Information($"  Slot Index={slot.Index}, Type={type}, IsFree={slot.IsFree}, Building={slot.Building.Value?.Name ?? "None"}");

        int numFree = slots.Count(slot => slot.IsFree);
        Log.Information($"  Summary for {type}: {slots.Count} total, {numFree} free, {slots.Count - numFree} occupied.");
    }

    private IEnumerator<Wait> Play()
    {
        foreach (SequencePoint point in script.SequencePoints)
        {
            if (!point.AppliesTo(DataProvider.SettingsManager.AIDifficulty))
                continue;

            if (point.DelayMS > 0)
                yield return Wait.Seconds(point.DelayMS / MillisecondsInS);

            if (!IsEnabled)
                yield break;

            ProcessSequencePoint(point);
            NumOfPointsProcessed++;
        }
    }

    private void ProcessSequencePoint(SequencePoint point)
    {
        Cruiser cruiser = Cruisers[(int)point.Faction];
        if (!cruiser.IsAlive())
        {
            Log.Warning($"[BattleSequencer] Cruiser for faction {point.Faction} is missing/destroyed; aborting sequence point.");
            return;
        }

        Log.Information($"[BattleSequencer] Sequence point:\n{point}");
        if (!point.BuildingActions.All(action => TryApply(action, cruiser)))
            return;

        foreach (BoostAction action in point.BoostActions)
            Apply(action, cruiser);

        if (!point.UnitActions.All(action => TryApply(action, cruiser)))
            return;

        foreach (DialogueAction line in point.DialogueActions.Where(line => !string.IsNullOrWhiteSpace(line.LocalizationKey)))
            Bubbles.Say(line.Speaker, LocTableCache.StoryTable, line.LocalizationKey, LineDurationInS);

        foreach (ScriptCallAction call in point.ScriptCallActions)
            call.Invoke();
    }

    /// <returns>Whether the point may go on.</returns>
    private bool TryApply(UnitAction action, Cruiser cruiser)
    {
        if (IsHull(action.PrefabKeyName))
        {
            RefuseHull(action);
            return false;
        }

        if (!IsUnit(action.PrefabKeyName))
        {
            Log.Error($"Invalid UnitAction: {action}");
            return true;
        }

        SpawnArea area = action.Amount > 1 ? action.SpawnArea : default;
        for (int i = 0; i < action.Amount; i++)
            SpawnUnit(action, action.Position + new Vector2(RandomGenerator.Range(0, area.Width), RandomGenerator.Range(0, area.Height)), cruiser);
        return true;
    }

    private void SpawnUnit(UnitAction action, Vector2 position, Cruiser cruiser)
    {
        IUnit template = PrefabFactory.GetUnitWrapperPrefab(StaticPrefabKeyHelper.GetPrefabKey<UnitKey>(action.PrefabKeyName)).Buildable;
        if (action.PositionYIsRelativeToWaterLine)
            position.Y += Constants.WATER_LINE;
        if (action.ApplyNavalYSpawnOffset)
            position.Y += template.YSpawnOffset;

        Unit unit = ReadyUnits.Launch(template, position, cruiser);
        if (unit.Category == UnitCategory.Naval)
            SceneObject.Scene!.Find<SeaSurface>()?.Surface(position.X, unit.Size.X);
    }
}
