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
