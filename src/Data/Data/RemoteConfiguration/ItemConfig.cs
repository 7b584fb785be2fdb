namespace Ironwake.Data.RemoteConfiguration;

/// <summary>An item that the shop offers.</summary>
public sealed record ItemConfig(string? Id)
{
    public override string ToString() => $"\"{Id}\"";
}
