using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;

namespace Ironwake.UI.GauntletInterstitial;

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
