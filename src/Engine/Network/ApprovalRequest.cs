namespace Ironwake.Engine.Network;

/// <summary>A device asks to be let into the session. The host's own client does too.</summary>
/// <param name="Payload">What the device says of itself, unchecked.</param>
/// <param name="Identity">Who it is, if the transport vouches for that.</param>
public sealed record ApprovalRequest(ulong ClientId, byte[] Payload, string? Identity);
