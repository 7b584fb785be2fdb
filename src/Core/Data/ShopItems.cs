using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Data.Static;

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

/// <summary>A skin for one hull as the shop sells it. Remote configuration may change the price.</summary>
public sealed class BodykitData(int cost, int index, HullType cruiserType)
{
    /// <summary>Stands for the index of a hull that wears none.</summary>
    public const int None = -1;

    public int Index { get; } = index;

    /// <summary>In coins.</summary>
    public int Cost { get; set; } = cost;

    /// <summary>The hull that the skin fits.</summary>
    public HullType CruiserType { get; } = cruiserType;

    public string NameStringKeyBase => $"Bodykit{Index:000}";

    public string DescriptionKeyBase => $"BodykitDescription{Index:000}";
}

/// <summary>A taunt as the shop sells it. Remote configuration may change the price.</summary>
public sealed class HeckleData(int cost, int index)
{
    public int Index { get; } = index;

    /// <summary>In coins.</summary>
    public int Cost { get; set; } = cost;

    /// <summary>The key of the taunt's text.</summary>
    public string StringKeyBase => $"Heckle{Index:000}";
}

/// <summary>A changed building or unit as the shop sells it. Remote configuration may change the price.</summary>
/// <param name="type">One of <see cref="VariantTypes"/>; also the key of the variant's name.</param>
/// <param name="parent">The building or unit that it changes.</param>
public sealed class VariantData(int index, string type, ParentBuildable? parent)
{
    public int Index { get; } = index;

    public string VariantNameStringKeyBase { get; } = type;

    public ParentBuildable? Parent { get; } = parent;

    public int VariantCoins { get; set; }

    public int VariantCredits { get; set; }

    public string VariantDescriptionStringKeyBase => VariantNameStringKeyBase + "Description";

    /// <summary>Whether no variant takes this place yet. Spares are never offered, sorted or loaded.</summary>
    public bool IsSpare => VariantNameStringKeyBase == VariantTypes.Spare;
}
