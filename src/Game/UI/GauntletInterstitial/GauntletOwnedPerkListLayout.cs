using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>The scrolling column of the perks that the player owns. It lights the row of the one that they are about to take.</summary>
public sealed class GauntletOwnedPerkListLayout : SceneComponent
{
    public required ScrollView ScrollRect { get; init; }

    public required IReadOnlyDictionary<BattleBonusStatId, ButtonFace> Rows { get; init; }

    public void ResetScroll() => ScrollRect.NormalisedPosition = Anchor.TopLeft;

    /// <summary>Moves the list no further than it takes to show that perk's row, if it has one.</summary>
    public void Apply(GauntletPerkType? pending)
    {
        ButtonFace? lit = pending is { } perk && BattleBonusAggregator.TryMapPerkType(perk, out BattleBonusStatId stat, out _) ? Rows[stat] : null;
        foreach (ButtonFace row in Rows.Values)
            row.IsSelected = row == lit;

        if (lit is { SceneObject.IsActive: true })
            ScrollRect.Reveal(lit.RectTransform);
    }
}
