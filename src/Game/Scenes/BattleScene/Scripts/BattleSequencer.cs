using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.UI.Cameras;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;

namespace Ironwake.Scenes.BattleScene.Scripts;

/// <summary>
/// Plays a battle's script, one point after the other, until it is disabled. A point that is wrongly written is logged and
/// given up, and the next one runs.
/// </summary>
public sealed partial class BattleSequencer(BattleScript script) : SceneComponent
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

    private IEnumerator<Wait> Play()
    {
        Cruiser enemy = Cruisers[(int)Faction.Reds];
        foreach (SequencePoint point in script.SequencePoints)
        {
            if (!point.AppliesTo(DataProvider.SettingsManager.AIDifficulty))
                continue;

            while (point.EnemyHealthBelow is { } share && enemy.Health > share * enemy.MaxHealth)
                yield return Wait.NextFrame;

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
}
