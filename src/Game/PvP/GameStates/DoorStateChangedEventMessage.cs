namespace Ironwake.PvP.GameStates;

/// <summary>A door has opened or closed.</summary>
public sealed record DoorStateChangedEventMessage(bool IsDoorOpen);
