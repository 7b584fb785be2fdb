using System.Globalization;
using System.Numerics;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene.Gauntlet;
using Ironwake.UI.Sound;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>
/// Hands over what the player has won or bought: a short flourish, then the overlay that names it. A new reward ends
/// the showing of the last, whose action then never runs.
/// </summary>
public sealed class GauntletRewardDirector : SceneComponent
{
    private const float CrateDiscardSeconds = 0.35f;
    private const float ChosenCrateSwell = 0.12f;

    private GauntletRewardReceptionView? _reception;

    /// <summary>Nothing in a scene without a vendor.</summary>
    public GauntletSneakyVendorCue? VendorCue { get; set; }

    /// <summary>True until the overlay has been dismissed.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>The director on a component's object, which gets one at the first call.</summary>
    public static GauntletRewardDirector EnsureOn(SceneComponent host) =>
        host.GetComponent<GauntletRewardDirector>() ?? host.SceneObject.AddComponent<GauntletRewardDirector>();

    public void PlayVendorThenShow(GauntletReward reward, Action? onClosed) => Play(VendorCue?.PlayThenRoutine(), reward, onClosed);

    public void PlayCratePickThenShow(IReadOnlyList<SceneObject> crates, int chosenIndex, GauntletReward reward, Action? onClosed) =>
        Play(crates.Count > 0 ? DiscardUnchosenCrates(crates, chosenIndex) : null, reward, onClosed);

    public void ShowOnly(GauntletReward reward, Action? onClosed) => Play(flourish: null, reward, onClosed);

    protected override void OnGone()
    {
        if (_reception.Exists())
            _reception.SceneObject.Destroy();
    }

    private static IEnumerator<Wait> DiscardUnchosenCrates(IReadOnlyList<SceneObject> crates, int chosenIndex)
    {
        Vector3[] scales = [.. crates.Select(crate => crate.Transform.LocalScale)];
        CanvasGroup[] groups = [.. crates.Select(crate => crate.GetComponent<CanvasGroup>() ?? crate.AddComponent<CanvasGroup>())];
        foreach (CanvasGroup group in groups)
            group.IsInteractable = group.CatchesPointer = false;

        yield return Wait.For(RealTimeRoutine.Over(CrateDiscardSeconds, Pose));
        foreach ((int i, SceneObject crate) in crates.Index())
        {
            crate.Transform.LocalScale = scales[i];
            crate.IsActive = i == chosenIndex;
        }

        void Pose(float share)
        {
            for (int i = 0; i < crates.Count; i++)
            {
                bool isChosen = i == chosenIndex;
                crates[i].Transform.LocalScale = scales[i] * (isChosen ? 1 + ChosenCrateSwell * MathF.Sin(share * MathF.PI) : 1 - share);
                groups[i].Opacity = isChosen ? 1 : 1 - share;
            }
        }
    }

    private void Play(IEnumerator<Wait>? flourish, GauntletReward reward, Action? onClosed)
    {
        StopRoutines();
        _reception?.HideImmediate();
        IsPlaying = true;
        StartRoutine(Sequence());

        IEnumerator<Wait> Sequence()
        {
            if (flourish is not null)
                yield return Wait.For(flourish);

            _reception ??= GauntletRewardReceptionView.CreateRuntime(SceneObject.Scene);
            _reception.Show(reward, () =>
            {
                IsPlaying = false;
                onClosed?.Invoke();
            });
        }
    }
}

/// <summary>The vendor's moment of joy before he hands something over.</summary>
public sealed class GauntletSneakyVendorCue(Animator vendor)
{
    private const float DefaultCueSeconds = 1.6f;
    private const float ShortestCueSeconds = 0.2f;

    public float CueSeconds { get; init => field = Math.Max(ShortestCueSeconds, value); } = DefaultCueSeconds;

    public void PlayNow()
    {
        vendor.IsUnscaled = true;
        vendor.SetTrigger(VendorTriggers.Buy);
        vendor.GetComponent<PlayParticleOnAnimation>()?.PlayParticle();
        InterfaceSounds.Of(vendor).PlaySoundAsync(SoundKeys.UI.Purchase).Forget("The till's sound");
    }

    public IEnumerator<Wait> PlayThenRoutine()
    {
        PlayNow();
        yield return Wait.RealSeconds(CueSeconds);
    }
}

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

    public required Image Paintwork { get; init; }

    public required Image VariantIcon { get; init; }

    /// <summary>Takes the place of the picture, as coins are gold everywhere.</summary>
    public required SceneObject Coin { get; init; }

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
        GauntletRewardKind.Coins => null,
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
        Paintwork.ShowPaint(reward.HullOffer?.BodykitIndex ?? GauntletConstants.NoBodykitIndex);
        Coin.IsActive = reward.Kind == GauntletRewardKind.Coins;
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

/// <summary>The words with which a reward is handed over.</summary>
public static class GauntletRewardPresentation
{
    public static string GetHeadline(GauntletRewardContext context) => Text(context switch
    {
        GauntletRewardContext.Perk => "RewardYouGot",
        GauntletRewardContext.Shop => "RewardPurchased",
        GauntletRewardContext.Loot => "RewardLoot",
        _ => throw new ArgumentOutOfRangeException(nameof(context), context, null),
    });

    public static string GetName(GauntletReward reward) => reward.Kind switch
    {
        GauntletRewardKind.Card => GauntletInterstitialCardButton.ResolveName(reward.Card!),
        GauntletRewardKind.Coins => FormatCoins(reward.Coins),
        GauntletRewardKind.Hull => GauntletInterstitialHullButton.ResolveName(reward.HullOffer!),
        GauntletRewardKind.Credits => FormatCredits(reward.Credits),
        GauntletRewardKind.Hp => Text("RewardHp"),
        GauntletRewardKind.Perk => GauntletPerkPresentation.GetRewardName(reward.Perk),
        _ => throw new ArgumentOutOfRangeException(nameof(reward), reward.Kind, null),
    };

    public static string FormatCoins(int coins) =>
        coins == 1 ? Text("RewardOneCoin") : string.Format(CultureInfo.CurrentCulture, Text("RewardCoinsFormat"), coins);

    public static string FormatCredits(int credits) => string.Format(CultureInfo.CurrentCulture, Text("RewardCreditsFormat"), credits);

    public static string GetContinueHint() => Text(SystemInfoIW.Instance.IsHandheld ? "RewardContinueTap" : "RewardContinueClick");

    private static string Text(string key) => LocTableCache.CommonTable.GetString($"UI/Gauntlet/{key}");
}

/// <summary>A movement that a routine can wait for, and that goes on while the game is paused.</summary>
internal static class RealTimeRoutine
{
    /// <param name="pose">Gets the share of the time in each frame: 0 at once, and exactly 1 at the end.</param>
    public static IEnumerator<Wait> Over(float seconds, Action<float> pose)
    {
        for (float elapsed = 0; elapsed < seconds; elapsed += GameHost.Current.Clock.UnscaledDeltaTime)
        {
            pose(elapsed / seconds);
            yield return Wait.NextFrame;
        }

        pose(1);
    }
}
