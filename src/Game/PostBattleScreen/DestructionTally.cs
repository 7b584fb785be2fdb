using Ironwake.Buildables;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.PostBattleScreen;

/// <summary>What a player has destroyed in one battle, and in how long a time.</summary>
/// <param name="Categories">Aircraft, ships, the cruiser and buildings, in this order.</param>
public sealed record DestructionTally(IReadOnlyList<(long Count, long Value)> Categories, float TimeInS)
{
    public static readonly IReadOnlyList<TargetType> Types = [TargetType.Aircraft, TargetType.Ships, TargetType.Cruiser, TargetType.Buildings];

    public static readonly DestructionTally Nothing = new([.. Types.Select(_ => (0L, 0L))], TimeInS: 0);

    public long Total => Categories.Sum(category => category.Value);

    public (long Count, long Value) Cruiser => Categories[(int)TargetType.Cruiser];

    public static DestructionTally Of(IReadOnlyDictionary<TargetType, DeadBuildableCounter> counters) => new(
        [.. Types.Select(type => (counters[type].GetTotalDestroyed(), counters[type].GetTotalDamageInCredits()))],
        counters[TargetType.PlayedTime].GetPlayedTime());
}
