namespace Ironwake.PvP;

/// <summary>How far a public search has come.</summary>
public enum MMStatus
{
    FINDING_LOBBY = 0,
    JOIN_LOBBY = 1,
    CREATING_LOBBY = 2,
    CONNECTING = 3,
    LOADING_ASSETS = 4,
    LOOKING_VICTIM = 5,
}
