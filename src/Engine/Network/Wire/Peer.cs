namespace Ironwake.Engine.Network;

/// <summary>Another device, from its knock to its leaving.</summary>
internal sealed class Peer(ulong id, string? identity, float deadline)
{
    public ulong Id { get; } = id;

    public string? Identity { get; } = identity;

    /// <summary>The real time by which it must have been let in.</summary>
    public float Deadline { get; } = deadline;

    /// <summary>The records that wait for the next message.</summary>
    public NetWriter Outbox { get; } = new();

    public bool HasAsked { get; set; }

    /// <summary>It has been let in, and hears all that is sent.</summary>
    public bool IsConnected { get; set; }

    /// <summary>How often it has yet to answer that it has the scene and all objects.</summary>
    public int NumOfAnswersOwed { get; set; }
}
