using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Engine.Sound;
using Ironwake.PvP.Battle;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.PvP.Tests;

public sealed class OnlineHudTests : DuelFixture
{
    public OnlineHudTests() => StartBattle();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AHeckleIsShownOnItsSendersSideOfBothScreensAndCanBeSentOnce(bool isHost)
    {
        Remote<GameDevice> sender = isHost ? Host : Guest;
        string heckle = sender.Ask(game =>
        {
            ScreenDriver player = new(game.Host);
            player.Click("HecklesButton");
            player.Click("Heckle2");
            return LocTableCache.HecklesTable.GetString(StaticData.Heckles[DataProvider.GameModel.PlayerLoadout.CurrentHeckles[1]].StringKeyBase);
        });
        Run(Moment);

        Assert.All([Host, Guest], device => Assert.Equal(isHost ? (heckle, null) : (null, heckle), Bubbles(device)));
        sender.Do(game => new ScreenDriver(game.Host).Click("HecklesButton"));
        Run(Moment);
        Assert.Equal((true, false), sender.Ask(game => (new ScreenDriver(game.Host).CanClick("Heckle1"), new ScreenDriver(game.Host).CanClick("Heckle2"))));
    }

    [Fact]
    public void UnknownHecklesAndAFloodAreDropped()
    {
        Guest.Do(_ => Array.ForEach([-1, StaticData.Heckles.Count, 0, 1, 2, 3, 4], God.Heckles.SendHeckle));
        Run(Moment);

        Assert.Equal(Host.Ask(_ => LocTableCache.HecklesTable.GetString(StaticData.Heckles[2].StringKeyBase)), Bubbles(Host).Right);
    }

    [Fact]
    public void APlayerWhoHasSwitchedHecklesOffSeesNone()
    {
        Host.Do(_ => DataProvider.SettingsManager.HecklesAllowed = false);
        Guest.Do(_ => God.Heckles.SendHeckle(0));
        Run(Moment);

        Assert.Equal((null, null), Bubbles(Host));
    }

    [Fact]
    public void HecklesAndInformatorGiveWayToEachOther() => Guest.Do(game =>
    {
        ScreenDriver player = new(game.Host);
        God.UIManager.ShowCruiserDetails(Left);
        player.Click("HecklesButton");
        Assert.Null(God.UIManager.ShownItem);

        Assert.True(God.OnlineHud.HecklePanel.IsOpened);
        God.UIManager.ShowCruiserDetails(Left);
        Assert.False(God.OnlineHud.HecklePanel.IsOpened);
    });

    [Fact]
    public void TheMenuStopsNothingAndItsOnlyWayOutIsToGiveUp() => Guest.Do(game =>
    {
        ScreenDriver player = new(game.Host);
        player.Click("MainMenuButton");

        Assert.Equal((1, false, false), (game.Host.Clock.TimeScale.Value, player.Shows("RetryButton"), player.Shows("PauseButton")));
        player.Click("EndGameButton");
        Assert.True(God.CompletionHandler.IsCompleted);
    });

    [Theory]
    [InlineData(KeyCode.Alpha1)]
    [InlineData(KeyCode.Alpha3)]
    [InlineData(KeyCode.P)]
    public void NoKeyChangesTheSpeed(KeyCode key) => Host.Do(game =>
    {
        DataProvider.GameModel.Hotkeys.ToggleSpeed = KeyCode.P;
        new ScreenDriver(game.Host).Press(key);

        Assert.Equal(1, game.Host.Clock.TimeScale.Value);
    });

    [Fact]
    public void TheGuestPlaysByItsOwnDisplay()
    {
        Network.DelayInS = 0.08f;
        Guest.Do(_ => DataProvider.GameModel.AddUnlockedBuilding(Buildings.DroneStation4));
        Host.Do(_ => Right.DroneManager.NumOfDrones += 6);

        Guest.Do(game =>
        {
            ScreenDriver player = new(game.Host);
            player.Press(KeyCode.A);
            player.Click(Buildings.DroneStation.PrefabName);
            player.Click(FreeSlotFor(Right, Buildings.DroneStation).SceneObject);
        });
        RunUntil(() => Guest.Ask(_ => Station is { BuildableState: BuildableState.Completed }), seconds: 60);

        ClickStation();
        Click(Buildings.DroneStation4.PrefabName);
        RunUntil(() => Guest.Ask(_ => Station is { NumOfDronesProvided: 4 }), Moment);

        ClickStation();
        Click("FocusButton");
        RunUntil(() => Guest.Ask(_ => Station!.DroneConsumer!.NumOfDrones == 10), Moment);
        Guest.Do(game => new ScreenDriver(game.Host).Hold("DeleteButton", 1));
        RunUntil(() => Guest.Ask(_ => Station is null), Moment);

        Click("LeftCruiserButton");
        Run(1);
        Guest.Do(game => new ScreenDriver(game.Host).Click(Left.SceneObject));
        Click("TargetButton");
        RunUntil(() => Host.Ask(_ => PvPBattleSceneGodServer.Instance!.PlayerBCruiserUserChosenTargetManager.Target == Left), Moment);

        void Click(string id) => Guest.Do(game => new ScreenDriver(game.Host).Click(id));

        void ClickStation() => Guest.Do(game => new ScreenDriver(game.Host).Click(Station!.StageObject));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABuildingThatTakesTheLastSlotClosesOnlyItsOwnMenu(bool hasMovedOn)
    {
        Network.DelayInS = 0.1f;
        Guest.Do(game =>
        {
            ScreenDriver player = new(game.Host);
            player.Press(KeyCode.A);
            player.Click(Buildings.NavalFactory.PrefabName);
            player.Wait(1);
            player.Click(FreeSlotFor(Right, Buildings.NavalFactory).SceneObject);
            if (hasMovedOn)
                player.Press(KeyCode.S);
        });
        RunUntil(() => Guest.Ask(_ => Right.BuildingMonitor.AliveBuildings.Count == 1), Moment);
        Run(Moment);

        Assert.Equal((false, hasMovedOn), (Offers(Buildings.NavalFactory.PrefabName), Offers(Buildings.AirTurret.PrefabName)));

        bool Offers(string building) => Guest.Ask(game => new ScreenDriver(game.Host).CanClick(building));
    }

    [Fact]
    public void AFactoryWithoutRoomForItsUnitSaysSoWhenItIsSetToWorkAndNotWhenItPauses()
    {
        const float LongestAnnouncement = 5;

        Host.Do(_ =>
        {
            Build(Right, Buildings.NavalFactory);
            for (int i = 0; i <= Constants.POPULATION_LIMIT; i++)
                Launch(Right, StaticPrefabKeys.Units.SpyPlane, Right.Position.X);
            Right.UnitMonitor.AliveUnits[0].Destroy();
        });
        Run(LongestAnnouncement);
        Guest.Do(_ => God.UIManager.ShowFactoryUnits((IFactory)Right.BuildingMonitor.AliveBuildings[0]));

        foreach (bool isSetToWork in (bool[])[true, false, true])
        {
            Guest.Do(game => new ScreenDriver(game.Host).Press(KeyCode.Q));
            Run(Moment);
            Assert.Equal(isSetToWork, Guest.Ask(game => game.Host.Scenes.Active.FindAll<SoundSource>()
                .Any(source => source is { IsPlaying: true, Clip.Name: "Events/population-limit-reached" })));
            Run(LongestAnnouncement);
        }
    }

    [Fact]
    public void ADraggedBuildingFacesTheEnemy()
    {
        Assert.Equal((false, true), (IsMirrored(Host), IsMirrored(Guest)));

        static bool IsMirrored(Remote<GameDevice> device) =>
            device.Ask(game => game.Host.Scenes.Active.Find<BuildingButtonController>(includeInactive: true)!.ClickAndDragIcon.Transform.IsMirrored);
    }

    [Fact]
    public void TheMonitorReportsFramesAndUnits()
    {
        Host.Do(_ => God.SceneObject.AddChild("Monitor").AddComponent(new PvPPerformanceMonitor(God) { LogIntervalSeconds = 2 }));
        Run(Moment);
        Host.Do(_ => Launch(Right, StaticPrefabKeys.Units.AttackBoat, x: 10));
        Run(2);
        Host.Do(_ => God.SceneObject.GetChild("Monitor").DestroyNow());

        string log = Host.Ask(game => File.ReadAllText(game.Host.Folder.PathOf(PvPPerformanceMonitor.FileName)));
        Assert.All(
            ["Avg FPS=60", "Units: Active=1 | Peak=1 | Created=1 | Destroyed=0 | Net=1", "  AttackBoat: Pool=0 | Created=1", "Total Units Created: 1"],
            line => Assert.Contains(line, log));
    }

    private static DroneStation? Station => Right.BuildingMonitor.AliveBuildings.OfType<DroneStation>().FirstOrDefault();

    private static (string? Left, string? Right) Bubbles(Remote<GameDevice> device) =>
        device.Ask(_ => (TextOf(God.Heckles.LeftMessage), TextOf(God.Heckles.RightMessage)));

    private static string? TextOf(HeckleMessage bubble) => bubble.SceneObject.IsActive ? bubble.Message.Text : null;
}
