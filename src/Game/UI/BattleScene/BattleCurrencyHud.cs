using Ironwake.Buildables;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.PostBattleScreen;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.BattleScene;

/// <summary>The player's money with what the battle promises so far; in the Gauntlet, the run's wallet. It pays nothing.</summary>
public sealed class BattleCurrencyHud : SceneComponent
{
    private const float DefaultSinkCreditsPerSecond = 50;

    private CurrencyChangeLabel _creditsChange = null!;
    private CurrencyChangeLabel _coinsChange = null!;
    private long _credits;
    private long _coins;
    private bool _hasGuaranteedCoin;

    // Rises towards the credits. A float would stall on a large fortune.
    private double _displayedCredits;

    public BattleCurrencyHud() => IsEnabled = false;

    public required Label CreditsText { get; init; }

    public required Label CreditsChangeText { get; init; }

    public required Label CoinsText { get; init; }

    public required Label CoinsChangeText { get; init; }

    /// <summary>How fast the shown credits rise, in game time.</summary>
    public float SinkCreditsPerSecond { get; init; } = DefaultSinkCreditsPerSecond;

    public void Initialise()
    {
        _creditsChange = new CurrencyChangeLabel(CreditsChangeText, CompactDollarFormat.FormatSigned);
        _coinsChange = new CurrencyChangeLabel(CoinsChangeText, CompactDollarFormat.FormatSignedNumber);
        _creditsChange.Clear();
        _coinsChange.Clear();

        (_credits, _coins) = CountMoney();
        ShowCredits(_credits);
        ShowCoins(_coins);

        SceneObject.IsActive = true;
        IsEnabled = true;
    }

    protected override void OnFrame()
    {
        (long credits, long coins) = CountMoney();
        _creditsChange.Add(credits - _credits);

        // What is spent is seen at once, also while a gain still counts up.
        if (credits < _credits)
            ShowCredits(credits);
        _credits = credits;
        _coinsChange.Add(coins - _coins);
        if (coins != _coins)
            ShowCoins(coins);

        if (_displayedCredits != _credits)
            ShowCredits(Math.Min(_credits, _displayedCredits + SinkCreditsPerSecond * TimeIW.Instance.DeltaTime));

        _creditsChange.CountDown(TimeIW.Instance.UnscaledDeltaTime);
        _coinsChange.CountDown(TimeIW.Instance.UnscaledDeltaTime);
    }

    private (long Credits, long Coins) CountMoney()
    {
        GameModel game = DataProvider.GameModel;
        if (ApplicationModel.Mode == GameMode.Gauntlet)
            return game.GauntletRun is { } run ? (run.Credits, run.Coins) : default;

        // What the battle has earned is paid as soon as it is decided.
        if (BattleReckoning.Last is not null)
            return (game.Credits, game.Coins);

        _hasGuaranteedCoin = _hasGuaranteedCoin || GuaranteedCoin.IsEarned;
        return (game.Credits + PveKillCreditTracker.PendingCredits, game.Coins + (_hasGuaranteedCoin ? 1 : 0));
    }

    private void ShowCredits(double credits)
    {
        _displayedCredits = credits;
        CreditsText.Text = CompactDollarFormat.Format((long)Math.Round(credits));
    }

    private void ShowCoins(long coins)
    {
        _coins = coins;
        CoinsText.Text = CompactDollarFormat.FormatNumber(coins);
    }
}

/// <summary>Sums up gains that come close together, and forgets them a moment after the last.</summary>
public sealed class CurrencyChangeLabel(Label label, Func<long, string> format)
{
    private const float ChangeDisplayDurationSeconds = 2;

    private long _sum;
    private float _timeLeftInS;

    public void Add(long gain)
    {
        if (gain < 1)
            return;

        _sum += gain;
        _timeLeftInS = ChangeDisplayDurationSeconds;
        label.Text = format(_sum);
    }

    public void CountDown(float seconds)
    {
        if (_timeLeftInS > 0 && (_timeLeftInS -= seconds) <= 0)
            Clear();
    }

    public void Clear()
    {
        _sum = 0;
        _timeLeftInS = 0;
        label.Text = "";
    }
}

/// <summary>The first coin of the reckoning after the battle. The score falls with time, so a long battle may not pay it after all.</summary>
public static class GuaranteedCoin
{
    /// <summary>Whether the battle would pay it if it ended now.</summary>
    public static bool IsEarned
    {
        get
        {
            if (ApplicationModel.Mode == GameMode.Skirmish)
                return false;

            long credits = CreditsFor(TargetType.Aircraft) + CreditsFor(TargetType.Ships)
                + CreditsFor(TargetType.Cruiser) + CreditsFor(TargetType.Buildings);
            float playedTimeInS = BattleSceneGod.DeadBuildables[TargetType.PlayedTime].GetPlayedTime();
            return BattleReward.CalculateCoins(BattleReward.CalculateScore(playedTimeInS, credits)) > 0;
        }
    }

    private static long CreditsFor(TargetType type) => BattleSceneGod.DeadBuildables[type].GetTotalDamageInCredits();
}
