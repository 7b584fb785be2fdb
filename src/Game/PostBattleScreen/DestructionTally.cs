using Ironwake.Buildables;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.PostBattleScreen;

/// <summary>What a player has destroyed in one battle, and in how long a time.</summary>
/// <param name="Categories">Aircraft, ships, the cruiser and buildings, in this order.</param>
public sealed record DestructionTally(IReadOnlyList<(long Count, long Value)> Categories, float TimeInS)
{
    public static readonly IReadOnlyList<TargetType> Types = [TargetType.Aircraft, TargetType.Ships, TargetType.Cruiser, TargetType.Buildings];

    public long Total => Categories.Sum(category => category.Value);

    public static DestructionTally Of(IReadOnlyDictionary<TargetType, DeadBuildableCounter> counters) => new(
        [.. Types.Select(type => (counters[type].GetTotalDestroyed(), counters[type].GetTotalDamageInCredits()))],
        counters[TargetType.PlayedTime].GetPlayedTime());
}
