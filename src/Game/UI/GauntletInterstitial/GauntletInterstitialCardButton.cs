using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>A card in a strip: its name, its picture, its variant, and whether it is in the opening hand.</summary>
public sealed class GauntletInterstitialCardButton : GauntletCell
{
    public required Image VariantIcon { get; init; }

    /// <summary>Only where the opening hand is chosen.</summary>
    public CanvasGroupButton? OpeningToggle { get; init; }

    /// <summary>Shown while the card is in the opening hand.</summary>
    public SceneObject? OpeningCheck { get; init; }

    /// <summary>The card's place in the deck, or among the offers.</summary>
    public int DeckIndex { get; set; }

    /// <summary>There from <see cref="Bind"/> on.</summary>
    public GauntletDeckCard Card { get; private set; } = null!;

    public bool IsOpening
    {
        get;
        set
        {
            field = value;
            OpeningCheck?.IsActive = value;
        }
    }

    /// <summary>With its variant in front.</summary>
    public static string ResolveName(GauntletDeckCard card)
    {
        string name = card.IsBuilding
            ? DisplayCatalogProvider.GetBuildingLocalizedName(card.BuildingKey)
            : DisplayCatalogProvider.GetUnitLocalizedName(card.UnitKey);
        card.TryGetVariantIndex(out int variantIndex);
        return GauntletVariantDisplay.FormatItemName(name.Length > 0 ? name : card.PrefabName, variantIndex);
    }

    /// <summary>That of the display catalogue, or else the template's.</summary>
    public static Sprite? ResolveImage(GauntletDeckCard card) => card.IsBuilding
        ? DisplayCatalogProvider.GetBuildingEntry(card.BuildingKey)?.Sprite ?? PrefabFactory.GetBuildingWrapperPrefab(card.Key).Buildable.Sprite
        : DisplayCatalogProvider.GetUnitEntry(card.UnitKey)?.Sprite ?? PrefabFactory.GetUnitWrapperPrefab(card.Key).Buildable.Sprite;

    public static Sprite? ResolveVariantIcon(GauntletDeckCard card) =>
        card.TryGetVariantIndex(out int variantIndex) ? VariantCatalog.GetSprite(variantIndex) : null;

    public void Bind(int deckIndex, GauntletDeckCard card)
    {
        (DeckIndex, Card) = (deckIndex, card);
        Image.Sprite = ResolveImage(card);
        NameLabel.Text = ResolveName(card);
        VariantIcon.Sprite = ResolveVariantIcon(card);
        VariantIcon.SceneObject.IsActive = VariantIcon.Sprite is not null;
    }
}
