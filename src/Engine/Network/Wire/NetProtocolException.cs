namespace Ironwake.Engine.Network;

/// <summary>
/// The peer has sent something that can't be true, and is disconnected for it. A handler of a call or a variable may
/// throw it too.
/// </summary>
public sealed class NetProtocolException(string message) : Exception(message);
