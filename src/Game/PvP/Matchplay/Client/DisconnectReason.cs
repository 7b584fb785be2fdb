using Ironwake.PvP.Matchplay.Shared;

namespace Ironwake.PvP.Matchplay.Client;

/// <summary>Why the connection to a dedicated server has ended.</summary>
public sealed class DisconnectReason
{
    public MatchplayConnectStatus Reason { get; private set; }

    public bool HasTransitionReason => Reason != MatchplayConnectStatus.Undefined;

    public void SetDisconnectReason(MatchplayConnectStatus reason) => Reason = reason;

    public void Clear() => Reason = MatchplayConnectStatus.Undefined;
}
