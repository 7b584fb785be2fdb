using Ironwake.Engine;
using Ironwake.Engine.Tests;
using Ironwake.UI.BattleScene.MainMenu;
using Ironwake.UI.Loading;
using Ironwake.Utils.BattleScene.Lifetime;
using NSubstitute;

namespace Ironwake.Tests.Utils;

public sealed class LifetimeTests : HostFixture
{
    [Fact]
    public void APauseOpensTheMenuUnlessTheGameIsLoading()
    {
        LifetimeEventBroadcaster events = Host.Scenes.Active.Create("Components").AddComponent<LifetimeEventBroadcaster>();
        SceneObject loadingScreen = Host.Scenes.Active.Create("Loading screen");
        loadingScreen.AddComponent<LoadingScreenController>();
        IMainMenuManager menu = Substitute.For<IMainMenuManager>();
        LifetimeManager manager = new(events, menu);
        Host.Advance();

        PauseAndGoOn();
        menu.DidNotReceive().ShowMenu();

        loadingScreen.Destroy();
        PauseAndGoOn();
        menu.Received(1).ShowMenu();

        manager.Dispose();
        PauseAndGoOn();
        menu.Received(1).ShowMenu();
    }

    private void PauseAndGoOn()
    {
        Host.SetPaused(true);
        Host.SetPaused(false);
    }
}
