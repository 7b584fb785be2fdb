namespace Ironwake.Data;

/// <summary>A taunt as the shop sells it. Remote configuration may change the price.</summary>
public sealed class HeckleData(int cost, int index)
{
    public int Index { get; } = index;

    /// <summary>In coins.</summary>
    public int Cost { get; set; } = cost;

    /// <summary>The key of the taunt's text.</summary>
    public string StringKeyBase => $"Heckle{Index:000}";
}
