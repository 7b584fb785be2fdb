using Ironwake.Engine.Interface;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>Where a details panel says which variant it shows. What it lacks is left out.</summary>
public sealed class VariantDetailController
{
    public Label? VariantName { get; init; }

    public Label? VariantDescription { get; init; }

    public Image? VariantIcon { get; init; }
}
