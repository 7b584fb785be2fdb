using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Data.BattleDialogue;
using Ironwake.Data.Settings;
using Ironwake.Utils;

namespace Ironwake.Scenes.BattleScene.Scripts;

/// <summary>What is staged in a level or side quest, beside whatever the opponent thinks of.</summary>
public sealed record BattleScript
{
    public const string SEQUENCER_PATH = "Assets/Resources_moved/Prefabs/BattleScene/Sequencer/";

    /// <summary>Above 0, half the height of the widest view in metres.</summary>
    public float OverrideMaxOrthographicSize { get; init; }

    /// <summary>Each begins to wait when the one before it has acted.</summary>
    public required IReadOnlyList<SequencePoint> SequencePoints { get; init; }

    /// <param name="name">"Sequencer" and the <see cref="BattleSetting.BattleId"/>.</param>
    public static string GetAddress(string name) => $"{SEQUENCER_PATH}{name}.prefab";
}

/// <summary>One moment of a battle's script. Its actions run in the order in which their lists stand here.</summary>
public sealed record SequencePoint
{
    /// <summary>At lower difficulties the point is left out, and so is its wait.</summary>
    public SequenceDifficultyBand AppliesFrom { get; init; }

    /// <summary>In milliseconds of game time, so a pause holds it up.</summary>
    public int DelayMS { get; init; }

    /// <summary>Whose cruiser gets the buildings, boosts and units.</summary>
    public Faction Faction { get; init; } = Faction.Reds;

    public IReadOnlyList<BuildingAction> BuildingActions { get; init; } = [];

    public IReadOnlyList<BoostAction> BoostActions { get; init; } = [];

    public IReadOnlyList<UnitAction> UnitActions { get; init; } = [];

    public IReadOnlyList<DialogueAction> DialogueActions { get; init; } = [];

    public IReadOnlyList<ScriptCallAction> ScriptCallActions { get; init; } = [];

    public bool AppliesTo(Difficulty difficulty) => AppliesFrom switch
    {
        SequenceDifficultyBand.EasyUp => true,
        SequenceDifficultyBand.RegularUp => difficulty >= Difficulty.Hard,
        SequenceDifficultyBand.Hard => difficulty == Difficulty.Harder,
        _ => throw new InvalidOperationException($"Unknown difficulty band: {AppliesFrom}"),
    };

    public override string ToString() =>
        $"AppliesFrom: {AppliesFrom}\nDelay: {DelayMS} ms\nFaction: {Faction}" +
        List("Building Actions", BuildingActions) + List("BoostActions", BoostActions) + List("UnitAction", UnitActions);

    private static string List<TAction>(string title, IReadOnlyList<TAction> actions) =>
        actions.Count == 0 ? "" : $"\n{title}\n{string.Join('\n', actions)}";
}

/// <summary>The difficulties at which a point of a script acts. Each is named one step below where it begins.</summary>
public enum SequenceDifficultyBand
{
    /// <summary>At all of them.</summary>
    EasyUp = 0,

    /// <summary>At <see cref="Data.Settings.Difficulty.Hard"/> and <see cref="Data.Settings.Difficulty.Harder"/>.</summary>
    RegularUp = 1,

    /// <summary>Only at <see cref="Data.Settings.Difficulty.Harder"/>.</summary>
    Hard = 2,
}

/// <summary>A building that a script puts up or blows up. One drone is enough for it, and has all the work to do.</summary>
public sealed record BuildingAction
{
    public BuildingOp Operation { get; init; }

    /// <summary>Not needed to destroy.</summary>
    public PrefabKeyName PrefabKeyName { get; init; } = PrefabKeyName.None;

    /// <summary>The slot's index in the hull's row.</summary>
    public required byte SlotID { get; init; }

    /// <summary>Whether the building is complete at once.</summary>
    public bool IgnoreBuildTime { get; init; }

    public override string ToString() => $"{{\n\tPrefabKey: {PrefabKeyName}\n\tSlot: {SlotID}\n\tIgnoreBuildTime: {IgnoreBuildTime}\n}}";
}

/// <summary>What a script does on a slot.</summary>
public enum BuildingOp
{
    /// <summary>
    /// Builds on the slot, where nothing but a wreck may stand. If there is no such slot, takes that place among the free ones.
    /// </summary>
    Add = 0,

    Destroy = 1,
}

/// <summary>Units that a script puts into the battle, ready to fight.</summary>
public sealed record UnitAction
{
    public required PrefabKeyName PrefabKeyName { get; init; }

    /// <summary>In metres from the middle of the battle.</summary>
    public required float PositionX { get; init; }

    public float PositionY { get; init; }

    /// <summary>A single unit isn't scattered.</summary>
    public SpawnArea SpawnArea { get; init; }

    public byte Amount { get; init; } = 1;

    public bool PositionYIsRelativeToWaterLine { get; init; }

    /// <summary>Whether a ship lies as deep as one from a factory.</summary>
    public bool ApplyNavalYSpawnOffset { get; init; } = true;

    public Vector2 Position => new(PositionX, PositionY);

    public override string ToString() =>
        $"{{\n\tPrefabKey: {PrefabKeyName}\n\tPosition: {Position}\n\tArea: {SpawnArea}\n\tAmount: {Amount}" +
        $"\n\tApplyNavalYSpawnOffset: {ApplyNavalYSpawnOffset}\n}}";
}

/// <summary>How far to the right of their place and above it several units are scattered, in metres.</summary>
public readonly record struct SpawnArea(float Width, float Height);

/// <summary>A boost that a script gives to a whole side, or takes from it.</summary>
/// <param name="BoostAmount">The factor; 1 changes nothing.</param>
public sealed record BoostAction(BoostOp Operation, BoostType BoostType, float BoostAmount = 1)
{
    public override string ToString() => $"{{\n\tOperation: {Operation}\n\tBoostType: {BoostType}\n\tBoostAmount: {BoostAmount}\n}}";
}

/// <summary>What a script does to a cruiser's boosts of one type.</summary>
public enum BoostOp
{
    Add = 0,

    /// <summary>Ends all of them, the hull's own too.</summary>
    Remove = 1,

    /// <summary>Removes, then adds.</summary>
    Replace = 2,
}

/// <summary>A line of a script. It takes the place of whatever its speaker's bubble shows.</summary>
/// <param name="LocalizationKey">In the story's table.</param>
public sealed record DialogueAction(DialogueSpeaker Speaker, string LocalizationKey);

/// <summary>A named command of a script.</summary>
/// <param name="Amount">For <see cref="ScriptCommand.ApplyDamageToEnemy"/>, the health that is lost.</param>
public sealed record ScriptCallAction(ScriptCommand Command, float Amount = 0)
{
    public void Invoke()
    {
        switch (Command)
        {
            case ScriptCommand.ApplyDamageToEnemy:
                ChainBattleController.ApplyDamageToEnemy(Amount);
                break;
            case ScriptCommand.MakeAICruiserInvincible:
                ChainBattleController.MakeAICruiserInvincible();
                break;
            case ScriptCommand.MakeAICruiserDamagable:
                ChainBattleController.MakeAICruiserDamagable();
                break;
            default:
                throw new InvalidOperationException($"Unknown script command: {Command}");
        }
    }
}

/// <summary>The hooks of the <see cref="ChainBattleController"/> that a script can call.</summary>
public enum ScriptCommand
{
    ApplyDamageToEnemy,
    MakeAICruiserInvincible,
    MakeAICruiserDamagable,
}
