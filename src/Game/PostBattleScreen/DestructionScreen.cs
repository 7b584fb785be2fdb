using System.Globalization;
using Ironwake.Buildables;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;

namespace Ironwake.PostBattleScreen;

/// <summary>
/// Presents a battle's figures one after the other. It only shows them: whoever fills it has paid already. The menus come
/// next, and there <see cref="UI.ScreensScene.PostBattleScreen.PostBattleScreenController"/> tells how the battle ended.
/// </summary>
public sealed class DestructionScreen : SceneComponent
{
    private const float OpeningPauseInS = 1;

    private SingleSoundPlayer _soundPlayer = null!;
    private CountUp _countUp = null!;

    public required Label ScreenTitle { get; init; }

    /// <summary>In the order of <see cref="DestructionTally.Types"/>.</summary>
    public required IReadOnlyList<DestructionCard> DestructionCards { get; init; }

    public required CanvasGroupButton NextButton { get; init; }

    public required CanvasGroupButton SkipButton { get; init; }

    public required Label DamageCausedValueText { get; init; }

    public required Label TimeValueText { get; init; }

    public required Label ScoreText { get; init; }

    public required Label AllTimeDamageValueText { get; init; }

    public required RankProgress RankProgress { get; init; }

    public required SceneObject RewardsCounter { get; init; }

    public required SceneObject CoinsCounter { get; init; }

    public required Label CoinsText { get; init; }

    public required SceneObject CreditsCounter { get; init; }

    public required Label CreditsText { get; init; }

    /// <summary>Names a taunt that was won; hidden otherwise.</summary>
    public required Label NewsText { get; init; }

    public DestructionCard CruiserCard => DestructionCards[(int)TargetType.Cruiser];

    public static string FormatTime(float seconds) => seconds switch
    {
        < TimeSpan.SecondsPerHour => TimeSpan.FromSeconds(seconds).ToString("mm':'ss", CultureInfo.InvariantCulture),
        < TimeSpan.SecondsPerDay => TimeSpan.FromSeconds(seconds).ToString("hh':'mm':'ss", CultureInfo.InvariantCulture),
        _ => LocTableCache.ScreensSceneTable.GetString("UI/Destruction/EndlessTime"),
    };

    public void Initialise(SingleSoundPlayer soundPlayer, Action done)
    {
        _soundPlayer = soundPlayer;
        _countUp = new CountUp(CruiserCard.Animator.GetClipLength(DestructionCard.RevealState));
        NextButton.Initialise(soundPlayer, done);
        SkipButton.Initialise(soundPlayer, SkipAnim);
        RankProgress.RankReached += () => Play(SoundKeys.UI.Promotion);
    }

    public void ShowOutcome(bool wasVictory) => ScreenTitle.Text = LocTableCache.ScreensSceneTable.GetString(
        wasVictory ? "UI/PostBattleScreen/Title/VictoryNoLoot" : "UI/PostBattleScreen/Title/Defeat");

    public void ShowTaunt(HeckleData taunt)
    {
        string news = LocTableCache.ScreensSceneTable.GetString("HecklePurchased");
        NewsText.Text = $"{news} {LocTableCache.HecklesTable.GetString(taunt.StringKeyBase)}";
        NewsText.SceneObject.Parent!.IsActive = true;
    }

    /// <param name="lifetime">The player's lifetime destruction; both are the same if the battle didn't count.</param>
    public void Present(DestructionTally tally, long score, BattleReward reward, (long Before, long After) lifetime)
    {
        foreach ((DestructionCard card, (long count, long value)) in DestructionCards.Zip(tally.Categories))
        {
            card.NumberOfUnitsDestroyed.Text = Digits(count);
            card.DestructionValue.Text = MoneyFormat.FormatNumber(value);
            card.SceneObject.IsActive = false;
        }

        DamageCausedValueText.Text = Digits(0);
        TimeValueText.Text = FormatTime(0);
        ScoreText.Text = "";
        AllTimeDamageValueText.Text = MoneyFormat.FormatNumber(lifetime.Before);
        RankProgress.Initialise(lifetime.Before, lifetime.After);
        RewardsCounter.IsActive = false;
        ShowAward(CoinsCounter, CoinsText, reward.Coins);
        ShowAward(CreditsCounter, CreditsText, reward.Credits);
        StartRoutine(AnimateScreen(tally, score, reward, lifetime));
    }

    private static string Digits(long number) => number.ToString(CultureInfo.InvariantCulture);

    private static void ShowAward(SceneObject counter, Label text, long amount)
    {
        counter.IsActive = amount > 0;
        text.Text = $"+{Digits(amount)}";
    }

    private IEnumerator<Wait> AnimateScreen(DestructionTally tally, long score, BattleReward reward, (long Before, long After) lifetime)
    {
        yield return Wait.Seconds(OpeningPauseInS);

        long damage = 0;
        foreach ((DestructionCard card, (_, long value)) in DestructionCards.Zip(tally.Categories))
        {
            if (!card.SceneObject.IsActive)
                Play(SoundKeys.UI.Stamp);

            card.SceneObject.IsActive = true;
            yield return Wait.For(_countUp.Figure(damage, damage + value, shown => DamageCausedValueText.Text = MoneyFormat.FormatNumber(shown)));
            damage += value;
            yield return Wait.For(RankProgress.Gain(value, _countUp));
        }

        yield return Wait.For(_countUp.LongFigure(0, (long)tally.TimeInS, shown => TimeValueText.Text = FormatTime(shown)));
        yield return Wait.For(_countUp.Figure(0, score, shown => ScoreText.Text = Digits(shown)));

        SkipButton.SceneObject.IsActive = false;
        RewardsCounter.IsActive = !reward.IsEmpty;
        if (!reward.IsEmpty)
            Play(SoundKeys.UI.Reward);

        yield return Wait.For(
            _countUp.CoarseFigure(lifetime.Before, lifetime.After, shown => AllTimeDamageValueText.Text = MoneyFormat.FormatNumber(shown)));
    }

    private void SkipAnim()
    {
        SkipButton.SceneObject.IsActive = false;
        _countUp.Skip();
        foreach (DestructionCard card in DestructionCards)
        {
            card.SceneObject.IsActive = true;
            card.Animator.Play(DestructionCard.RevealState, layer: 0, normalisedTime: 1);
        }
    }

    private void Play(SoundKey sound) => _soundPlayer.PlaySoundAsync(sound).Forget("A sound of the reckoning");
}

/// <summary>Shows what was destroyed of one kind. It turns up with the first clip of its animator.</summary>
public sealed class DestructionCard : SceneComponent
{
    public const string RevealState = "DestructionCard";

    public required Label NumberOfUnitsDestroyed { get; init; }

    public required Label DestructionValue { get; init; }

    public required Image Image { get; init; }

    public required Label Description { get; init; }

    public required Animator Animator { get; init; }
}

/// <summary>Counts figures up in steps. After <see cref="Skip"/> a new count lands on its end at once; a running one keeps its pace.</summary>
/// <param name="timeStep">How long a count of the usual length takes, in seconds.</param>
public sealed class CountUp(float timeStep)
{
    private const int Steps = 24;
    private const float BarStepPeriodInS = 0.015f;

    private bool _isSkipped;

    public void Skip() => _isSkipped = true;

    public IEnumerator<Wait> Figure(long from, long to, Action<long> show) => Interpolate(from, to, Steps, timeStep, show);

    /// <summary>Twice as many steps, in twice the time.</summary>
    public IEnumerator<Wait> LongFigure(long from, long to, Action<long> show) => Interpolate(from, to, 2 * Steps, 2 * timeStep, show);

    /// <summary>A third of the steps, for a figure of which only the first digits are shown.</summary>
    public IEnumerator<Wait> CoarseFigure(long from, long to, Action<long> show) => Interpolate(from, to, Steps / 3, timeStep, show);

    public IEnumerator<Wait> Bar(long from, long to, Action<long> show) => Interpolate(from, to, Steps, Steps * BarStepPeriodInS, show);

    private IEnumerator<Wait> Interpolate(long from, long to, int steps, float seconds, Action<long> show)
    {
        if (_isSkipped)
        {
            show(to);
            yield break;
        }

        for (int step = 1; step <= steps; step++)
        {
            show(from + (to - from) * step / steps);
            yield return Wait.Seconds(seconds / steps);
        }
    }
}
