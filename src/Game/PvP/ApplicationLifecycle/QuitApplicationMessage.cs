namespace Ironwake.PvP.ApplicationLifecycle;

/// <summary>Asks the game to end.</summary>
public sealed record QuitApplicationMessage;
