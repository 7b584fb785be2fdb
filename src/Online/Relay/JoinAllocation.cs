namespace Ironwake.Online;

/// <summary>A guest's seat at a relay.</summary>
public sealed record JoinAllocation : Allocation
{
    public required byte[] HostConnectionData { get; init; }
}
