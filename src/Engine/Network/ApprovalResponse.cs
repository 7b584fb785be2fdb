namespace Ironwake.Engine.Network;

/// <summary>The host's answer to an <see cref="ApprovalRequest"/>. Left as it is, it refuses.</summary>
public sealed class ApprovalResponse
{
    public bool Approved { get; set; }

    public bool CreatePlayerObject { get; set; }

    /// <summary>What a refused device is told.</summary>
    public string Reason { get; set; } = "";

    /// <summary>Puts the answer off. Clear it last: the device is let in or refused inside that call.</summary>
    public bool Pending
    {
        get;
        set
        {
            field = value;
            if (!value)
                Decided?.Invoke();
        }
    }

    internal Action? Decided { get; set; }
}
