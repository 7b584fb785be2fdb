using Ironwake.Content.Layouts;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Integrations.Discord;
using Ironwake.Online;
using Ironwake.Scenes;
using Ironwake.Services.Tests;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils;

namespace Ironwake.Content.Tests.Menus;

/// <summary>The menus with the real services behind them.</summary>
public sealed class RealServerTests : MenusFixture
{
    private readonly TestServer _server = new();

    public override void Dispose()
    {
        PendingJoinCodeRouter.Clear();
        _server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void APlayerWhoseSaveIsLostGetsItBackWithPurchaseNameAndNews()
    {
        CompleteLevels(3);
        Game.PlayerName = "Nell";
        DataProvider.PurchaseOffline(ShopItemKind.Captain, 2);
        StartOnline();
        Assert.Equal([new OwnedItem("CAPTAINEXO002")], Finish(OnlineServices.Current.Economy.Inventory()));

        string folder = Directory.CreateDirectory(Path.Combine(_server.Options.DataFolder, "configuration")).FullName;
        File.WriteAllText(Path.Combine(folder, "NEWS_CONFIG.json"), """{ "id": "1", "enabled": true, "defaultTitle": "Ahoy" }""");
        DataProvider.Reset();
        CutPower();
        StartOnline();
        Assert.Equal((3, "Nell", true), (Game.NumOfLevelsCompleted, Game.PlayerName, Game.PurchasedExos.Contains(2)));

        Player.Click("CloudLoadButton");
        _server.AdvanceUntil(Host, () => Player.Sees("Progress merged from cloud for this account."));
        Player.Press(KeyCode.Escape);
        Player.Click("NewsButton");
        Assert.True(Player.Sees("Ahoy"));
        Player.Press(KeyCode.Escape);

        Task scoring = OnlineServices.Current.Boards.AddScore(LeaderboardPanelScreenController.LeaderboardID, 42);
        _server.AdvanceUntil(Host, () => scoring.IsCompleted);
        Menus.GotoHubScreen();
        Player.Click("LeaderboardTab");
        _server.AdvanceUntil(Host, () => Player.Shows("TopPlayer"));
        Assert.Equal(("Nell", "42"), (Player.TextOf("TopPlayer/Name"), Player.TextOf("TopPlayer/Score")));
    }

    [Fact]
    public void AGameThatWasThereBeforeItsServerFollowsItsLinkWhenThePlayerIsBackInTheMenus()
    {
        _server.Stop();
        PendingJoinCodeRouter.TrySetLobbyCode("NOSUCH", "test");
        StartOnline();
        Menus.GotoHubScreen();
        Assert.True(Player.Shows("OfflinePlayOnly"));

        _server.Restart();
        SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: true);

        _server.AdvanceUntil(Host, () => Player.Sees("Lobby not found. Please check the code and try again."));
        Assert.True(Menus.HubScreen.CanBattleOnline && !Player.Shows("OfflinePlayOnly"));
    }

    private void StartOnline()
    {
        OnlineServices.Current = _server.CreateClient();
        Host.TakeMainThread();
        Host.Scenes.LoadAsync(GameScenes.First).Forget("The game");
        _server.AdvanceUntil(Host, () => ScreensSceneGod.Instance is { OnlineBootstrapAttempted: true } && SceneNavigator.Destination is null);
        _server.Advance(Host);
    }

    private T Finish<T>(Task<T> request)
    {
        _server.AdvanceUntil(Host, () => request.IsCompleted);
        return request.Result;
    }
}
