using Ironwake.Content.Layouts.Screens.Profile;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Content.Tests.Menus;

public sealed class ProfileTests : MenusFixture
{
    private readonly SingleSoundPlayer _sounds = new(new SilentAudioSource());
    private readonly ScreenFrame _frame;

    public ProfileTests()
    {
        DataProvider.ReleaseBootCloudRecoveryDeferral();
        _frame = new ScreenFrame(Host.Scenes.Active.AddCanvas("Canvas"), "Screen");
    }

    /// <summary>The game as the next start would find it.</summary>
    private static GameModel Saved
    {
        get
        {
            DataProvider.Initialise();
            return Game;
        }
    }

    private string ShownCaptain => Assert.Single(_frame.Root.SceneObject.GetComponentsInChildren<CaptainExo>()).SceneObject.Name;

    [Fact]
    public void ACaptainIsFoundByItsKeyOrMissed()
    {
        Assert.NotNull(HubCaptain.GetCaptainExoData(StaticPrefabKeys.CaptainExos.GetCaptainExoKey(7)));
        Assert.Null(HubCaptain.GetCaptainExoData(new CaptainExoKey("CaptainExo999")));
        Assert.StartsWith("Cannot find prefab", Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData(0, "$0", "$2.5 Billion", 0)]
    [InlineData(2_499, "$0", "$2.5 Billion", 999.6f)]
    [InlineData(53_750, "$42.5 Billion", "$65 Billion", 500)]
    [InlineData(9_000_000, "$2.56 Trillion", "---", 1000)]
    public void TheBarRunsFromTheStartOfTheRankToItsEnd(long score, string from, string to, float progress)
    {
        Game.LifetimeDestructionScore = score;

        ProfileDetailsController profile = Open();

        Assert.Equal((from, to), (Player.TextOf("RankMinValue"), Player.TextOf("RankMaxValue")));
        Assert.Equal(progress, profile.RankProgress.Value, tolerance: 0.1f);
    }

    [Fact]
    public void ACaptainIsLookedAtFirstAndSavedOnlyByTheButton()
    {
        Game.PurchasedExos.AddRange([7, 3]);
        Open();
        Assert.False(Player.CanClick("SelectExoButton"));

        Player.Click("CaptainExo003");
        Player.Click("CaptainExo007");
        Run(0.2f);
        Assert.Equal(("CaptainExo007", "CaptainExo000"), (ShownCaptain, Game.PlayerLoadout.CurrentCaptain.PrefabName));

        Player.Click("SelectExoButton");
        Assert.False(Player.CanClick("SelectExoButton"));
        Assert.Equal("CaptainExo007", Saved.PlayerLoadout.CurrentCaptain.PrefabName);
    }

    [Fact]
    public void ACaptainWhoIsStillLoadingDoesNotAppearOnAClosedPage()
    {
        ProfileDetailsController profile = Open();
        profile.ShowCaptain(12);
        profile.HideDetails();
        Run(0.2f);

        Assert.Empty(profile.CaptainRenderContainer.Children);
    }

    [Fact]
    public void TheProbesChooseAnotherCaptain()
    {
        Game.PurchasedExos.Add(5);
        ProfileDetailsController profile = Open();

        Assert.True(profile.AgentSelectAlternateExo());
        Assert.Equal(5, profile.GetSavedExoIndexForAgent());
        Assert.True(profile.AgentSelectAlternateExoDataOnly());
        Assert.Equal(0, profile.GetSavedExoIndexForAgent());
    }

    [Fact]
    public void NoTwoSlotsCanHoldTheSameHeckle()
    {
        Game.PlayerLoadout.CurrentHeckles = [2, 5, 9];
        Game.PurchasedHeckles.Clear();
        Game.PurchasedHeckles.AddRange([3, 1, 2]);
        ProfileDetailsController profile = Open();

        Player.Click("HeckleBubble");
        Assert.Equal([1, 2, 3], Offered());
        Player.Click("HeckleSlot2");
        Assert.Equal([1, 3, 5], Offered());

        Player.Click("Heckle003");
        Player.Click("HeckleBubble");
        Assert.Empty(Offered());
        Assert.Equal(HeckleItemContainerV3.TextOf(3), Player.TextOf("HeckleBubble"));

        Run(0.5f);
        Player.Click("HeckleBubble");
        Assert.Equal([1, 3], Offered());
        Player.Press(KeyCode.Escape);
        Assert.True(Player.Shows("ExoSelectorPanel"));
        Assert.Equal([2, 3, 9], Saved.PlayerLoadout.CurrentHeckles);

        IEnumerable<int> Offered() => profile.SceneObject.GetComponentsInChildren<HeckleItemContainerV3>().Select(item => item.Index);
    }

    [Fact]
    public void TheNameCanBeChangedButNotToNothing()
    {
        Open();
        Player.Click("EditNameButton");

        Player.Type("NameField", "   ");
        Assert.False(Player.CanClick("ApplyButton"));
        Player.Press(KeyCode.Return);
        Assert.True(Player.Shows("NameField"));

        Player.Type("NameField", " <b>Nelson ");
        Player.Press(KeyCode.Return);
        Player.WaitFor("PlayerNameText");
        Assert.True(Player.Sees("<b>Nelson"));
        Assert.Equal("<b>Nelson", Saved.PlayerName);
    }

    [Fact]
    public void TheListThatStandsByItselfSavesTheCaptainWhoWasClicked()
    {
        Game.PurchasedExos.Add(4);
        CaptainSelectorPanel panel = ProfileLayout.BuildCaptainSelector(_frame.Content);
        panel.Initialise(_sounds);
        Await(panel.DisplayExoList);
        Assert.Equal("CaptainExo000", ShownCaptain);
        Assert.False(Save());

        Player.Click("CaptainExo004");

        DirectoryInfo obstacle = Directory.CreateDirectory(Path.Combine(Host.Folder.Path, "GameModel.iwms.tmp"));
        Assert.Equal((false, "CaptainExo000"), (Save(), Game.PlayerLoadout.CurrentCaptain.PrefabName));
        Assert.NotEmpty(TakeErrors());
        obstacle.Delete();

        Assert.True(Save());
        Run(0.2f);
        Assert.Equal(("CaptainExo004", "CaptainExo004"), (ShownCaptain, Saved.PlayerLoadout.CurrentCaptain.PrefabName));

        bool Save() => Await(panel.SaveCurrentItem) is { Result: true };
    }

    [Fact]
    public void TheHubLeadsToTheProfileAndShowsTheNewCaptain()
    {
        CompleteLevels(3);
        Game.PurchasedExos.Add(4);
        StartGame();
        Menus.GotoHubScreen();

        Player.Click("ProfileTab");
        Player.Click("CaptainExo004");
        Player.Click("SelectExoButton");
        Player.Press(KeyCode.Escape);

        Player.WaitFor("ProfileTab");
        Assert.Equal("CaptainExo004", Assert.Single(Menus.HubScreen.Captain.ContainerCaptain.GetComponentsInChildren<CaptainExo>()).SceneObject.Name);
    }

    private TTask Await<TTask>(Func<TTask> start) where TTask : Task
    {
        Host.TakeMainThread();
        TTask task = start();
        RunUntil(() => task.IsCompletedSuccessfully, seconds: 10);
        return task;
    }

    private ProfileDetailsController Open()
    {
        Host.TakeMainThread();
        ProfileDetailsController profile = ProfileLayout.Build(_frame);
        profile.Initialise(_sounds);
        profile.ShowProfile();
        Run(0.2f);
        return profile;
    }
}
