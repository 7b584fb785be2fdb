using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>A tile of a strip between two rounds: a card or a hull.</summary>
public abstract class GauntletCell : SceneComponent
{
    public required CanvasGroupButton Button { get; init; }

    public required Label NameLabel { get; init; }

    public required Image Image { get; init; }

    /// <summary>Only where the thing is on offer.</summary>
    public Label? PriceLabel { get; init; }

    public void SetSelected(bool isSelected) => Button.IsSelected = isSelected;
}
