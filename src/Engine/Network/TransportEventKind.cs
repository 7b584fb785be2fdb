namespace Ironwake.Engine.Network;

/// <summary>What can happen on an <see cref="ITransport"/>.</summary>
public enum TransportEventKind
{
    /// <summary>A guest has come, or the host has been reached.</summary>
    Connected,

    /// <summary>The peer has sent a message.</summary>
    Received,

    /// <summary>The peer has gone, while this side's own link was sound.</summary>
    Left,

    /// <summary>This side's own link has broken, or never came about. Nothing follows.</summary>
    Failed,
}
