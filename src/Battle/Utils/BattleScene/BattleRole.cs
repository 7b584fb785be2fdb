using Ironwake.Buildables;
using Ironwake.Cruisers;

namespace Ironwake.Utils.BattleScene;

/// <summary>What this device has to do with the battle. Blues lie on the left and Reds on the right, on every device.</summary>
/// <param name="OwnFaction">The side that the player here commands. It decides what is shown and heard; no rule asks for it.</param>
/// <param name="Opponent">Who commands the other side.</param>
/// <param name="IsSimulating">
/// True where contacts, damage, targets, drones, construction and production are decided. Elsewhere they are only shown.
/// </param>
public sealed record BattleRole(Faction OwnFaction, Commander Opponent, bool IsSimulating)
{
    /// <summary>On the left, against the computer.</summary>
    public static readonly BattleRole Lone = new(Faction.Blues, Commander.Computer, IsSimulating: true);

    public BattleRules Rules { get; init; } = BattleRules.Lone;

    public Faction EnemyFaction => Helper.GetOppositeFaction(OwnFaction);
}
