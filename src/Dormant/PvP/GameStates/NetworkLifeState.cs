using Ironwake.Engine.Network;
using Ironwake.PvP.ApplicationLifecycle;

namespace Ironwake.PvP.GameStates;

/// <summary>A character's life state, on every device.</summary>
public sealed class NetworkLifeState : NetComponent
{
    public NetVar<LifeState> LifeState { get; } = new();

    protected override void RegisterNetwork(NetRegistry registry) => registry.Add(LifeState);
}

/// <summary>Whether a character can act.</summary>
public enum LifeState
{
    Alive = 0,
    Fainted = 1,
    Dead = 2,
}

/// <summary>A character has fainted, died or come round.</summary>
public readonly record struct LifeStateChangedEventMessage(LifeState NewLifeState, CharacterTypeEnum CharacterType, FixedPlayerName CharacterName);

/// <summary>What a player steers.</summary>
public enum CharacterTypeEnum
{
    Cruiser = 0,
}

/// <summary>A door has opened or closed.</summary>
public sealed record DoorStateChangedEventMessage(bool IsDoorOpen);
