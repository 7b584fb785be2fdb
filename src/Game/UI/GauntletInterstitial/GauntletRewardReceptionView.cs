using System.Numerics;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene.Gauntlet;
using Ironwake.UI.Sound;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>Covers the screen and names a reward until the player taps. It goes by real time, since the battle behind it is paused.</summary>
public sealed class GauntletRewardReceptionView : SceneComponent, IPointerClick
{
    /// <summary>The address under which the content registers the overlay.</summary>
    public const string Address = "GauntletRewardReception";

    public const int OverlaySortingOrder = 400;

    private const float IntroSeconds = 0.22f;
    private const float IntroScale = 0.82f;

    private Action? _onClosed;

    public required CanvasGroup CanvasGroup { get; init; }

    public required RectTransform Panel { get; init; }

    public required Label Headline { get; init; }

    public required Label NameLabel { get; init; }

    public required Label ContinueHint { get; init; }

    public required Image ItemImage { get; init; }

    public required Image VariantIcon { get; init; }

    public bool IsShowing => SceneObject.IsActive;

    /// <summary>Puts a hidden overlay into a scene.</summary>
    public static GauntletRewardReceptionView CreateRuntime(Scene? scene) =>
        GameHost.Current.Assets.Load<Template>(Address).Instantiate(scene).GetRequiredComponent<GauntletRewardReceptionView>();

    /// <summary>Takes the place of a reward that is being shown, whose action then never runs.</summary>
    public void Show(GauntletReward reward, Action? onClosed)
    {
        _onClosed = onClosed;
        Bind(reward);
        SceneObject.IsActive = true;
        InterfaceSounds.Of(this).PlaySoundAsync(SoundKeys.UI.Reward).Forget("The reward's sound");
        StopRoutines();
        StartRoutine(IntroRoutine());
    }

    public void Dismiss()
    {
        Action? onClosed = _onClosed;
        HideImmediate();
        onClosed?.Invoke();
    }

    /// <summary>Without the action.</summary>
    public void HideImmediate()
    {
        _onClosed = null;
        SceneObject.IsActive = false;
    }

    public void OnPointerClick(PointerEvent pointer) => Dismiss();

    protected override void OnCreated() => SceneObject.AddComponent(new EscapeHandler(Dismiss, EscapeRank.Dialog));

    private static Sprite? FindPicture(GauntletReward reward) => reward.Kind switch
    {
        GauntletRewardKind.Card => GauntletInterstitialCardButton.ResolveImage(reward.Card!),
        GauntletRewardKind.Hull => GauntletInterstitialHullButton.ResolveImage(reward.HullOffer!),
        GauntletRewardKind.Coins => GauntletLootClueIcons.Get(GauntletLootBoxClue.Coins),
        GauntletRewardKind.Credits => GauntletLootClueIcons.Get(GauntletLootBoxClue.Credits),
        GauntletRewardKind.Hp => GauntletLootClueIcons.Get(GauntletLootBoxClue.Hp),
        GauntletRewardKind.Perk => GauntletLootClueIcons.Get(GauntletLootBoxClue.Perk),
        _ => throw new ArgumentOutOfRangeException(nameof(reward), reward.Kind, null),
    };

    private void Bind(GauntletReward reward)
    {
        Headline.Text = GauntletRewardPresentation.GetHeadline(reward.Context);
        NameLabel.Text = GauntletRewardPresentation.GetName(reward);
        ContinueHint.Text = GauntletRewardPresentation.GetContinueHint();
        ItemImage.Sprite = FindPicture(reward);
        ItemImage.IsEnabled = ItemImage.Sprite is not null;
        VariantIcon.Sprite = reward.Card is { } card ? GauntletInterstitialCardButton.ResolveVariantIcon(card) : null;
        VariantIcon.SceneObject.IsActive = VariantIcon.Sprite is not null;
    }

    private IEnumerator<Wait> IntroRoutine() => RealTimeRoutine.Over(IntroSeconds, share =>
    {
        float eased = Easing.Out.Apply(share);
        CanvasGroup.Opacity = eased;
        Panel.Transform.LocalScale = new Vector3(float.Lerp(IntroScale, 1, eased));
    });
}
