using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Scenes;
using Ironwake.Tutorial;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions;
using NSubstitute;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Battles;

/// <summary>The tutorial, played with pointer and keyboard from its first word.</summary>
public sealed class TutorialTests : BattleFixture
{
    private const float LongestLessonInS = 900;
    private const int RefinedArtillery = 97;

    private readonly ScreenDriver _player;
    private readonly List<string> _wordsRead = [];

    public TutorialTests() : base(isDrawn: false) => _player = new ScreenDriver(Host);

    public static TheoryData<string> OwnableHulls =>
        [.. Hulls.AllKeys.Select(hull => hull.PrefabName).Where(name => !name.EndsWith("Boss") && !name.StartsWith("LV"))];

    private ExplanationPanel Panel => God.TutorialInitialiser.ExplanationPanel;

    private bool IsMenuShown => God.Hud.RightPanel.MainMenuManager.IsShown;

    [Theory]
    [MemberData(nameof(OwnableHulls))]
    public void DoingAsOneIsToldSinksTheEnemy(string hull)
    {
        DataProvider.GameModel.PlayerLoadout.Hull = new HullKey(hull);
        DataProvider.GameModel.PlayerName = "Ann";
        DataProvider.GameModel.PlayerLoadout.AddSelectedVariant(RefinedArtillery);
        Start(GameMode.Tutorial, 1);
        Assert.True(DataProvider.GameModel.HasAttemptedTutorial);

        Play(DoAsTold);

        Assert.StartsWith("This is your cruiser", _wordsRead[0]);
        Assert.Contains(_wordsRead, words => words.StartsWith("You are Ann"));
        Assert.Contains(_wordsRead, words => words.Contains("hull repair"));
        Assert.Contains("Watch the horizon", _wordsRead[^1]);
        Assert.Equal(_wordsRead.Distinct(), _wordsRead);
        Assert.False(Panel.IsVisible);
        Assert.Contains(Player.BuildingMonitor.AliveBuildings, building => building.VariantIndex == RefinedArtillery);
        Assert.Empty(Warnings);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void NoWrongClickOrKeyLeavesThePlayerWaitingForEver(int seed)
    {
        foreach (BuildingKey key in Buildings.AllKeys)
            DataProvider.GameModel.AddUnlockedBuilding(key);
        DataProvider.GameModel.Hotkeys.ToggleSpeed = KeyCode.P;
        Start(GameMode.Tutorial, 1);
        Random random = new(seed);

        Play(() =>
        {
            for (int i = 0; i < 3; i++)
                Fumble(random);
            DoAsTold();
        });
    }

    [Fact]
    public void ADoubleClickOnOkLeavesTheNextWordsToBeRead()
    {
        Start(GameMode.Tutorial, 1);
        while (!Panel.TextDisplayer.Text.StartsWith("These buttons take you"))
            DoAsTold();

        _player.Click("OkButton");
        _player.Wait(0.2f);
        Host.ClickAt(Host.Input.PointerPosition);

        Assert.StartsWith("Try each of them", Panel.TextDisplayer.Text);
    }

    [Fact]
    public void AHandheldIsTaughtWithFingersAndHasNoKeyButEscape()
    {
        ISystemInfo machine = SystemInfoIW.Instance;
        SystemInfoIW.Instance = Substitute.For<ISystemInfo>();
        SystemInfoIW.Instance.IsHandheld.Returns(true);
        try
        {
            Start(GameMode.Tutorial, 1);
            Play(() =>
            {
                _player.Press(KeyCode.Alpha3);
                Assert.False(God.Hud.RightPanel.SpeedComponents.FastForwardButton.IsSelected);
                DoAsTold();
            });
        }
        finally
        {
            SystemInfoIW.Instance = machine;
        }

        Assert.Contains(_wordsRead, words => words.Contains("pinch", StringComparison.OrdinalIgnoreCase));
        Assert.DoesNotContain(_wordsRead, words => words.Contains("wheel"));
    }

    [Fact]
    public void TheMaskFollowsTheWindowAndLeavesTheWayToSkip()
    {
        Start(GameMode.Tutorial, 1);
        while (God.TutorialInitialiser.TutorialManager.Highlighted is not IBuildingCategoryButton)
            DoAsTold();
        Assert.False(_player.CanClick("Hud/MainMenuButton"));

        Host.Screen.Resize(new Vector2(1024, 768));
        DoAsTold();
        _player.Click("Tutorial/MainMenuButton");
        _player.Click("SkipTutorialButton");

        Assert.True(God.CompletionHandler.IsCompleted);
        Assert.Equal(SceneNames.SCREENS_SCENE, SceneNavigator.Destination);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFirstBattleHasHintsUnlessTheyAreSwitchedOff(bool showsHints)
    {
        DataProvider.SettingsManager.ShowInGameHints = showsHints;
        StartWithoutOpponent();
        Build(Enemy, Buildings.AirFactory);
        _player.Wait(2);

        Assert.Equal(showsHints, _player.CanClick("OkButton"));
        Assert.Equal(Player.NumOfDrones, Player.Status.NumOfDrones.Value);
    }

    private void Play(Action takeTurn)
    {
        float end = Host.Clock.RealTime + LongestLessonInS;
        while (!Enemy.IsDestroyed)
        {
            Assert.True(Host.Clock.RealTime < end && !Player.IsDestroyed, $"Stuck at: {Panel.TextDisplayer.Text}");
            takeTurn();
        }
    }

    private void DoAsTold()
    {
        _player.Wait(0.5f);
        if (Panel.IsVisible && !_wordsRead.Contains(Panel.TextDisplayer.Text))
            _wordsRead.Add(Panel.TextDisplayer.Text);
        Assert.DoesNotContain(Enemy.UnitMonitor.AliveUnits, IsHidden);
        _player.DoAsTold(God);
    }

    private bool IsHidden(IUnit unit) => Panel.IsVisible && unit.BuildableState == BuildableState.Completed
        && Panel.SceneObject.RectTransform!.WorldBounds.Contains(Host.Drawing.MainCamera!.WorldToScreen(unit.Position));

    private void Fumble(Random random)
    {
        KeyCode[] keys = [KeyCode.A, KeyCode.S, KeyCode.D, KeyCode.Q, KeyCode.W, KeyCode.Z, KeyCode.C, KeyCode.P, KeyCode.Alpha3, KeyCode.Escape];
        if (IsMenuShown)
        {
            _player.Wait(random.NextSingle());
            _player.Press(KeyCode.Escape);
            return;
        }

        IReadOnlyList<IBuilding> buildings = Player.BuildingMonitor.AliveBuildings;
        switch (random.Next(5))
        {
            case 0:
                _player.Press(keys[random.Next(keys.Length)]);
                break;
            case 1 when _player.FindControls() is [_, ..] controls:
                Host.ClickAt(controls[random.Next(controls.Count)].RectTransform!.WorldBounds.Centre);
                break;
            case 2 when buildings.Count > 0:
                Host.ClickAt(Host.Drawing.MainCamera!.WorldToScreen(buildings[random.Next(buildings.Count)].Position));
                break;
            case 3:
                Host.Input.ReportWheel(new Vector2(0, random.Next(-3, 4)));
                Host.PressAt(Anywhere());
                Host.MovePointer(Anywhere());
                Host.ReleaseAt(Host.Input.PointerPosition);
                break;
            default:
                Host.ClickAt(Anywhere());
                break;
        }

        Vector2 Anywhere() => new Vector2(random.NextSingle(), random.NextSingle()) * Host.Screen.Size;
    }
}
