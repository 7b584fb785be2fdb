using Ironwake.Achievements;
using Ironwake.Analytics;
using Ironwake.Content.Tests.Menus;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Platform;

namespace Ironwake.Content.Tests.Tools;

/// <summary>What a telephone would be told.</summary>
public sealed class TelephoneTests : MenusFixture
{
    private readonly Telephone _telephone = new();

    private static FirebaseAnalyticsManager Analytics => FirebaseAnalyticsManager.Instance!;

    public override void Dispose()
    {
        PlatformServices.Reset();
        base.Dispose();
    }

    [Fact]
    public void ADesktopIsSilent()
    {
        StartGame();
        Warnings.Clear();
        WindowMode mode = Host.Window.Mode;

        AchievementService.Instance.Unlock(AchievementId.TopGun);
        Host.SetPaused(true);
        Host.ReportFocus(true);

        Assert.Empty(Warnings);
        Assert.Equal(mode, Host.Window.Mode);
    }

    [Fact]
    public void WhoThePlayerIsWaitsForTheSessionAndEventsDoNot()
    {
        PlatformServices.Analytics = _telephone;
        Host.Scenes.Active.Create("Analytics").AddComponent<FirebaseAnalyticsManager>();
        Analytics.SetUserId("first");
        Analytics.SetUserId("second");
        Analytics.SetUserProperty("rank", "1");
        Analytics.SetUserProperty("rank", "2");
        Analytics.LogTutorialSkip("early");
        Run(59.9f);
        Host.SetPaused(true);
        Host.SetPaused(false);
        Host.RequestQuit();

        Assert.Equal("[Firebase] Cannot log event 'tutorial_skip' - not initialized", Assert.Single(Warnings));
        Assert.Equal(
            [
                "game_session_begin", "user second", "rank=2", "session_end session_length_seconds:Int64=59 events_in_session:Int32=1",
                "game_session_begin", "session_end session_length_seconds:Int64=0 events_in_session:Int32=1",
            ],
            _telephone.Told.Select(line => line.StartsWith("game_session_begin platform:String") ? "game_session_begin" : line));
    }

    [Fact]
    public void EventsHaveTheirNamesAndTypes()
    {
        StartOnTheTelephone();

        Analytics.LogLevelStart("level_1", 1, "Campaign", 2);
        Analytics.LogLevelComplete("level_1", 1, "Campaign", 3, long.MaxValue);
        Analytics.LogEarnVirtualCurrency("coin", 5, "battle");
        Analytics.LogSpendVirtualCurrency("coin", 4, "heckle");
        Analytics.LogScreenView("Hub");
        Analytics.LogButtonClick("Play", "Home");
        Analytics.LogDailyLogin(9, 2);
        Analytics.LogReturnUser(3);
        Analytics.LogEvent("own", ("day", DayOfWeek.Monday), ("none", null), ("share", 0.5));

        Assert.Equal(
            [
                "level_start level_id:String=level_1 level_number:Int32=1 game_mode:String=Campaign attempt_number:Int32=2",
                "level_complete level_id:String=level_1 level_number:Int32=1 game_mode:String=Campaign time_spent_seconds:Single=3 "
                + "score:Int32=2147483647 success:Boolean=True",
                "earn_virtual_currency virtual_currency_name:String=coin value:Int32=5 source:String=battle",
                "spend_virtual_currency virtual_currency_name:String=coin value:Int32=4 item_name:String=heckle",
                "screen_view screen_name:String=Hub screen_class:String=Hub",
                "button_click button_name:String=Play screen_name:String=Home",
                "daily_login days_since_install:Int32=9 consecutive_days:Int32=2",
                "user_return days_since_last_session:Int32=3", "user_category=returning_casual",
                "own share:Double=0.5",
            ],
            _telephone.Told);
    }

    [Fact]
    public void AnAchievementIsReportedOnceAndAFailingStoreStopsNothing()
    {
        StartOnTheTelephone();
        List<string> log = [];
        void Listen(LogLine line) => log.Add(line.Text);
        AchievementService service = new(
            new BrokenStore(), new GooglePlayAchievementPlatform(), new SteamAchievementPlatform(), new GameCenterAchievementPlatform(),
            new NullAchievementPlatform("None"));

        Log.Written += Listen;
        service.Unlock(AchievementId.FThePlanet);
        service.Unlock(AchievementId.FThePlanet);
        service.Unlock((AchievementId)7);
        Log.Written -= Listen;

        Assert.Equal([(int)AchievementId.FThePlanet], Game.UnlockedAchievements);
        Assert.Equal(
            ["unlock ach_f_the_planet", "unlock_achievement achievement_id:String=FThePlanet achievement_type:String=F the planet"], _telephone.Told);
        Assert.Contains("[Achievements] Broken Unlock(FThePlanet) failed: closed", log);
        Assert.Contains("[Achievements:Steam] Would unlock ACH_F_THE_PLANET (F the planet)", log);
        Assert.Contains("[Achievements] Unknown achievement id 7", log);
    }

    [Fact]
    public void TheBarsAreHiddenAgainWithTheFocusButNotUnderAnAdvertisement()
    {
        StartOnTheTelephone();
        AndroidImmersiveHelper.Bootstrap();

        Host.ReportFocus(false);
        Host.ReportFocus(true);
        AndroidImmersiveHelper.SetAdUiActive(true);
        Host.ReportFocus(true);
        AndroidImmersiveHelper.RestoreAfterAd();

        Assert.Equal(["bars 5894", "bars 5894"], _telephone.Told);
    }

    [Fact]
    public void ATimingRunEndsTheActivityAndTheGame()
    {
        StartOnTheTelephone();

        AgentFullTimingFlow.RequestQuit("done");

        Assert.Equal(["remove task", "finish affinity", "finish"], _telephone.Told.Take(3));
        RunUntil(() => Host.HasQuit, seconds: 3);
    }

    private void StartOnTheTelephone()
    {
        (PlatformServices.Analytics, PlatformServices.Achievements, PlatformServices.Activity) = (_telephone, _telephone, _telephone);
        StartGame();
        Assert.Contains("bars 5894", _telephone.Told);
        _telephone.Told.Clear();
    }

    private sealed class BrokenStore : IAchievementPlatform
    {
        public string PlatformName => "Broken";

        public void Initialise() => throw new IOException("closed");

        public void Unlock(AchievementId id, AchievementCatalog.PlatformIds platformIds) => throw new IOException("closed");
    }

    private sealed class Telephone : IAnalyticsBridge, IStoreAchievements, IActivity
    {
        public List<string> Told { get; } = [];

        public bool IsAvailable => true;

        public bool IsReady => true;

        public void EnableCollection() { }

        public void LogEvent(string eventName, IReadOnlyList<(string Name, object Value)>? parameters) => Told.Add(eventName + string.Concat(
            parameters?.Select(parameter => FormattableString.Invariant($" {parameter.Name}:{parameter.Value.GetType().Name}={parameter.Value}")) ?? []));

        public void SetUserId(string userId) => Told.Add($"user {userId}");

        public void SetUserProperty(string propertyName, string value) => Told.Add($"{propertyName}={value}");

        public void Unlock(string id, Action<bool> completed) => Told.Add($"unlock {id}");

        public void RunOnUiThread(Action task) => task();

        public void SetSystemUiVisibility(int flags) => Told.Add($"bars {flags}");

        public void FinishAndRemoveTask() => Told.Add("remove task");

        public void FinishAffinity() => Told.Add("finish affinity");

        public void Finish() => Told.Add("finish");
    }
}
