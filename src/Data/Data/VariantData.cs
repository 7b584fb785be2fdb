using Ironwake.Buildables.Variants;
using Ironwake.Data.Static;

namespace Ironwake.Data;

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
