using Ironwake.Cruisers;

namespace Ironwake.Data;

/// <summary>A skin for one hull as the shop sells it. Remote configuration may change the price.</summary>
public sealed class BodykitData(int cost, int index, HullType cruiserType)
{
    public int Index { get; } = index;

    /// <summary>In coins.</summary>
    public int Cost { get; set; } = cost;

    /// <summary>The hull that the skin fits.</summary>
    public HullType CruiserType { get; } = cruiserType;

    /// <summary>The first one can't be had for coins, whatever its price says.</summary>
    public bool IsForSale => Index != 0;

    public string NameStringKeyBase => $"Bodykit{Index:000}";

    public string DescriptionKeyBase => $"BodykitDescription{Index:000}";
}
