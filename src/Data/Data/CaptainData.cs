namespace Ironwake.Data;

/// <summary>A captain as the shop sells it. Remote configuration may change the price.</summary>
public sealed class CaptainData(int cost, int index)
{
    public int Index { get; } = index;

    /// <summary>In coins.</summary>
    public int Cost { get; set; } = cost;

    public string NameStringKeyBase => $"CaptainExo{Index:000}";

    public string DescriptionKeyBase => $"CaptainDescription{Index:000}";
}
