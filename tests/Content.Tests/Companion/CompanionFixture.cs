using Ironwake.Content.Layouts;
using Ironwake.Content.Tests.Menus;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Integrations.Discord;
using Ironwake.Online;
using Ironwake.Platform;
using Ironwake.Scenes;
using Ironwake.Services.Tests;
using NSubstitute;

namespace Ironwake.Content.Tests.Companion;

/// <summary>The game with the real services, a stand-in for the companion service, and a platform that hands it links.</summary>
public abstract class CompanionFixture : MenusFixture
{
    private const string CloudKey = "GameModel";

    private readonly TestServer _server = new();

    protected CompanionFixture()
    {
        PlatformServices.Activation = Substitute.For<IAppActivation>();
        Host.Preferences.Set(DiscordAppConfig.BotBaseUrlKey, $"{Bot.Address}//");
        Host.Clock.SkipRealTime(TimeSpan.FromMinutes(1).TotalSeconds);
        CompleteLevels(3);
        Game.PlayerName = "Nell";
    }

    protected static string PlayerId => OnlineServices.Current.SignIn.PlayerId!;

    protected CompanionStandIn Bot { get; } = new();

    protected long UnixNow => Host.TimeProvider.GetUtcNow().ToUnixTimeSeconds();

    public override void Dispose()
    {
        Pass(seconds: 0.1f);
        PlatformServices.Reset();
        CommandLineBootstrap.Parse([]);
        PendingJoinCodeRouter.Clear();
        Bot.Dispose();
        _server.Dispose();
        base.Dispose();
    }

    protected static void OpenLink(string secret) => PlatformServices.Activation.LinkOpened += Raise.Event<Action<string>>($"ironwake://join?code={secret}");

    protected static void LaunchWithLink(string secret) => PlatformServices.Activation.LaunchLink.Returns($"ironwake://join?code={secret}");

    protected IOnlineServices SignInAnother() => Finish(_server.SignIn("another"));

    protected void StartOnline()
    {
        OnlineServices.Current = _server.CreateClient();
        Host.TakeMainThread();
        Host.Scenes.LoadAsync(GameScenes.First).Forget("The game");
        Until(() => ScreensSceneGod.Instance is { OnlineBootstrapAttempted: true } && SceneNavigator.Destination is null);
    }

    /// <summary>The game's time stands still while either service is being asked.</summary>
    protected void Until(Func<bool> isTrue) => _server.AdvanceUntil(Host, () =>
    {
        for (; WebRequests.IsBusy; Thread.Sleep(1))
            Host.MainThread.Pump();
        return isTrue();
    });

    protected void Pass(float seconds)
    {
        float end = Host.Clock.RealTime + seconds;
        Until(() => Host.Clock.RealTime >= end);
    }

    protected T Finish<T>(Task<T> task)
    {
        Until(() => task.IsCompleted);
        return task.Result;
    }

    protected SaveGameModel ReadCloudRecord() => Serializer.DeserializeGameModel(Finish(OnlineServices.Current.Save.Load([CloudKey]))[CloudKey])!;

    /// <summary>What the real service does when a chat user has spoken to it.</summary>
    protected void WriteIntoCloudRecord(Action<SaveGameModel> change)
    {
        SaveGameModel record = new(Game);
        change(record);
        Task writing = OnlineServices.Current.Save.Put(new Dictionary<string, string> { [CloudKey] = Serializer.SerializeGameModel(record) });
        Until(() => writing.IsCompletedSuccessfully);
    }
}
