namespace Ironwake.Data.RemoteConfiguration;

/// <summary>How much of something a purchase in the online shop cost or brought.</summary>
public readonly record struct ItemAndAmountSpec(string Id, int Amount)
{
    public override string ToString() => $"{Id}:{Amount}";
}
