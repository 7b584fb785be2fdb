using Ironwake.Buildables;

namespace Ironwake.Utils.BattleScene;

/// <summary>What this device has to do with the battle. Ask here, never for a side's place or faction.</summary>
public interface IBattleRole
{
    /// <summary>
    /// True where contacts, damage, targets, construction and production are decided. Elsewhere they are only shown.
    /// </summary>
    bool IsSimulating { get; }

    /// <summary>The side that the player at this device commands.</summary>
    Faction OwnFaction { get; }
}
