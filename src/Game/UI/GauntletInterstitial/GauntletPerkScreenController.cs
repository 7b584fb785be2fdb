using System.Numerics;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>Offers the round's perks and shows what each would add to those owned. It only reports the choice.</summary>
public sealed class GauntletPerkScreenController : SceneComponent
{
    private GauntletRunModel _run = null!;

    public event Action<GauntletPerkOffer>? PerkPicked;

    /// <summary>Follows <see cref="PerkPicked"/>.</summary>
    public event Action? NextClicked;

    public required IReadOnlyList<GauntletPerkBoxView> OfferBoxes { get; init; }

    public required PauseBonusStatsController OwnedPerks { get; init; }

    public required ScrollView OwnedPerksScroll { get; init; }

    /// <summary>Shown once a box has been tapped.</summary>
    public required CanvasGroupButton NextButton { get; init; }

    /// <summary>For trying the layout: fills every row of the list with a sample.</summary>
    public bool ShowAllOwnedRowsForTesting { get; set; }

    public GauntletPerkOffer? PendingOffer { get; private set; }

    public void Present(GauntletRunModel run, IReadOnlyList<GauntletPerkOffer> offers, SingleSoundPlayer soundPlayer)
    {
        SceneObject.IsActive = true;
        _run = run;
        PendingOffer = null;
        RefreshOwned();
        OwnedPerksScroll.NormalisedPosition = Anchor.TopLeft;

        foreach ((int i, GauntletPerkBoxView box) in OfferBoxes.Index())
        {
            box.SceneObject.IsActive = i < offers.Count;
            if (i >= offers.Count)
                continue;

            box.Button.Initialise(soundPlayer, () => OnBoxClicked(box));
            box.Bind(offers[i]);
        }

        NextButton.Initialise(soundPlayer, OnNextClicked);
        NextButton.SceneObject.IsActive = false;
    }

    public void Hide() => SceneObject.IsActive = false;

    private void OnBoxClicked(GauntletPerkBoxView clicked)
    {
        PendingOffer = clicked.Offer;
        foreach (GauntletPerkBoxView box in OfferBoxes)
            box.SetSelected(box == clicked);

        RefreshOwned();
        NextButton.SceneObject.IsActive = true;
    }

    private void RefreshOwned()
    {
        GauntletRunModel source = PendingOffer is { } offer ? GauntletPerkCatalog.CopyWithPendingPerk(_run, offer) : _run;
        OwnedPerks.Refresh(BattleBonusAggregator.Aggregate(hullBoosts: null, source));
        if (ShowAllOwnedRowsForTesting)
            OwnedPerks.ShowAllRows();
    }

    private void OnNextClicked()
    {
        if (PendingOffer is not { } offer)
            return;

        PerkPicked?.Invoke(offer);
        NextClicked?.Invoke();
    }
}

/// <summary>One of the perks on offer.</summary>
public sealed class GauntletPerkBoxView : SceneComponent
{
    private const float LiftTimeInS = 0.15f;
    private const float ChosenLift = 16;

    private Tween? _lift;

    public required CanvasGroupButton Button { get; init; }

    /// <summary>The disc, which takes the rarity's colour.</summary>
    public required Image BoxImage { get; init; }

    /// <summary>Around the disc while the box is the chosen one.</summary>
    public required Image PerkGlow { get; init; }

    /// <summary>Something that the perk improves.</summary>
    public required Image PerkPicture { get; init; }

    /// <summary>The sign by which the list of owned perks knows it.</summary>
    public required Image PerkIcon { get; init; }

    public required Label BonusAmount { get; init; }

    public required Label PerkLabel { get; init; }

    public required Label GradeLabel { get; init; }

    /// <summary>One for each grade; as many are lit as the perk's is high.</summary>
    public required IReadOnlyList<Image> Pips { get; init; }

    /// <summary>From common to legendary.</summary>
    public required IReadOnlyList<Colour> RarityColours { get; init; }

    public required Func<GauntletPerkType, (Sprite? Picture, Sprite Icon)> FindLook { get; init; }

    public GauntletPerkOffer Offer { get; private set; }

    public void Bind(GauntletPerkOffer offer)
    {
        Offer = offer;
        PerkLabel.Text = GauntletPerkPresentation.GetLabel(offer.PerkType);
        BonusAmount.Text = GauntletPerkPresentation.GetBonusAmount(offer);
        GradeLabel.Text = GauntletPerkPresentation.GetGradeName(offer.Grade);
        (PerkPicture.Sprite, PerkIcon.Sprite) = FindLook(offer.PerkType);

        Colour rarity = RarityColours[(int)offer.Grade];
        BoxImage.Colour = rarity;
        PerkGlow.Colour = rarity.WithAlpha(PerkGlow.Colour.A);
        foreach ((int grade, Image pip) in Pips.Index())
        {
            pip.Colour = rarity;
            pip.IsEnabled = grade <= (int)offer.Grade;
        }

        SetSelected(false);
    }

    public void SetSelected(bool isSelected)
    {
        Button.IsSelected = isSelected;
        PerkGlow.SceneObject.IsActive = isSelected;

        RectTransform box = SceneObject.RectTransform!;
        _lift?.Cancel();
        _lift = Tween.Value(this, box.AnchoredPosition.Y, isSelected ? ChosenLift : 0, LiftTimeInS, y => box.AnchoredPosition = new Vector2(0, y))
            .InRealTime();
    }
}

/// <summary>Says what a perk improves, and by how much.</summary>
public static class GauntletPerkPresentation
{
    /// <summary>Followed by the name of a perk, or of what it improves, which is the same.</summary>
    public const string LabelKeyPrefix = "UI/Stats/Bonus/";

    public static string GetLabel(GauntletPerkType perk) => LocTableCache.CommonTable.GetString(LabelKeyPrefix + perk);

    /// <summary>Empty for the perk that brings a card.</summary>
    public static string GetBonusAmount(GauntletPerkOffer offer)
    {
        (GauntletPerkType perk, GauntletGrade grade) = offer;
        if (perk == GauntletPerkType.RandomBuildable)
            return "";
        if (GauntletPerkCatalog.IsCreditWalletPerk(perk))
            return BattleBonusFormatter.FormatCredits(GauntletPerkCatalog.GetWalletAmount(perk, grade));
        if (GauntletPerkCatalog.IsWalletPerk(perk))
            return BattleBonusFormatter.FormatBurst(GauntletPerkCatalog.GetWalletAmount(perk, grade));
        if (GauntletPerkCatalog.IsBurstPerk(perk))
            return BattleBonusFormatter.FormatBurst(grade > GauntletGrade.Common ? 1 : 0);

        return BattleBonusFormatter.FormatPercent(GauntletRarityRoller.GetPerkBonusMultiplier(grade));
    }

    public static string GetRewardName(GauntletPerkOffer offer) => $"{GetLabel(offer.PerkType)} {GetBonusAmount(offer)}".TrimEnd();

    public static string GetGradeName(GauntletGrade grade) => LocTableCache.CommonTable.GetString($"UI/Gauntlet/Grade/{grade}");
}
