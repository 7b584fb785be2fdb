namespace Ironwake.PvP.ConnectionManagement;

/// <summary>How far a reconnection has come.</summary>
/// <param name="CurrentAttempt">From 0. It equals the maximum when no more attempts are made.</param>
public readonly record struct ReconnectMessage(int CurrentAttempt, int MaxAttempt);
