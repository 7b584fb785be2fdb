using Ironwake.Buildables;

namespace Ironwake.Scenes.BattleScene;

/// <summary>How many targets of one kind a side has destroyed, and what they were worth.</summary>
public sealed class DeadBuildableCounter
{
    private static readonly TargetType[] CountedTypes =
        [TargetType.Aircraft, TargetType.Ships, TargetType.Cruiser, TargetType.Buildings, TargetType.PlayedTime];

    private long _count;
    private long _credits;
    private float _playedTimeInS;

    /// <summary>One for each kind that counts, and one for the time.</summary>
    public static Dictionary<TargetType, DeadBuildableCounter> CreateTable() =>
        CountedTypes.ToDictionary(type => type, _ => new DeadBuildableCounter());

    public void AddDeadBuildable(int value)
    {
        _count++;
        _credits += value;
    }

    /// <summary>Only the counter of <see cref="Buildables.TargetType.PlayedTime"/> is given any.</summary>
    public void AddPlayedTime(float seconds) => _playedTimeInS += seconds;

    public long GetTotalDestroyed() => _count;

    public long GetTotalDamageInCredits() => _credits;

    public float GetPlayedTime() => _playedTimeInS;

    public override string ToString() => $"Count: {_count}, Credits: {_credits}";
}
