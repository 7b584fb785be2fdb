using Ironwake.PvP.Players;

namespace Ironwake.PvP.GameStates;

/// <summary>A character has fainted, died or come round.</summary>
public readonly record struct LifeStateChangedEventMessage(LifeState NewLifeState, CharacterTypeEnum CharacterType, FixedPlayerName CharacterName);
