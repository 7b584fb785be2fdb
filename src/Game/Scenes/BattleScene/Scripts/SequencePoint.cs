using Ironwake.Buildables;
using Ironwake.Data.Settings;

namespace Ironwake.Scenes.BattleScene.Scripts;

/// <summary>One moment of a battle's script. Its actions run in the order in which their lists stand here.</summary>
public sealed record SequencePoint
{
    /// <summary>At lower difficulties the point is left out, and so is its wait.</summary>
    public SequenceDifficultyBand AppliesFrom { get; init; }

    /// <summary>Before its delay, the point waits until the enemy's cruiser has at most this share of its health.</summary>
    public float? EnemyHealthBelow { get; init; }

    /// <summary>In milliseconds of real time: neither the game's speed nor a pause stretches it.</summary>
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
