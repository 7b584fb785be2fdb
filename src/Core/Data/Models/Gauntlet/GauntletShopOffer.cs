using System.Diagnostics.CodeAnalysis;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Gauntlet;

namespace Ironwake.Data.Models.Gauntlet;

/// <summary>What the shop between two rounds sells: a card for credits, or a hull for coins. It isn't saved.</summary>
public sealed class GauntletShopOffer
{
    private GauntletShopOffer()
    {
    }

    [MemberNotNullWhen(true, nameof(Hull))]
    [MemberNotNullWhen(false, nameof(Card))]
    public bool IsHull => Hull is not null;

    public GauntletDeckCard? Card { get; private init; }

    public HullKey? Hull { get; private init; }

    /// <summary>The skin of the hull; negative for none.</summary>
    public int BodykitIndex { get; private init; } = GauntletConstants.NoBodykitIndex;

    public int CreditPrice { get; private init; }

    public int CoinPrice { get; private init; }

    /// <summary>By what the shop orders its offers.</summary>
    public int SortCost { get; private init; }

    public bool UsesBaseHullLook => IsHull && BodykitIndex < 0;

    public static GauntletShopOffer CreateCard(GauntletDeckCard card, int creditPrice, int sortCost) =>
        new() { Card = card, CreditPrice = creditPrice, SortCost = sortCost };

    public static GauntletShopOffer CreateHull(HullKey hull, int bodykitIndex, int coinPrice, int sortCost) =>
        new() { Hull = hull, BodykitIndex = bodykitIndex, CoinPrice = coinPrice, SortCost = sortCost };
}
