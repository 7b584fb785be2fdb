using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.Tutorial;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Cameras;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;
using NSubstitute;
using Keys = Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.Hud;

public sealed class ReadoutTests : HudFixture
{
    private string? ShownHint => God.TutorialInitialiser.ExplanationPanel is { IsVisible: true } panel ? panel.TextDisplayer.Text : null;

    [Fact]
    public void AHitFlashesAndLowHealthWarnsUntilItIsMended()
    {
        Open();
        CruiserHealthBarInitialiser health = Hud.TopPanelInitialiser.Left.Health;

        Player.TakeDamage(0.75f * Player.MaxHealth, null);
        Assert.All(health.Gauges, gauge => Assert.Equal(0.25f, gauge.FillAmount, 0.001f));
        Assert.True(health.DamageTakenIndicator.ImageObject.IsActive && health.LowHealthFeedback.IsEnabled);

        Run(0.6f);
        Player.RepairCommand.Execute(Player.MaxHealth / 2);
        Assert.False(health.DamageTakenIndicator.ImageObject.IsActive || health.LowHealthFeedback.IsEnabled);
    }

    [Fact]
    public void GainsAddUpForAMomentAndTheCoinIsWithdrawnWhenTheScoreFalls()
    {
        (Game.Credits, Game.Coins) = (100, 7);
        Open();
        BattleCurrencyHud money = Hud.Currency;

        PveKillCreditTracker.AddRaw(5);
        Run(1);
        PveKillCreditTracker.AddRaw(5);
        God.AddDeadBuildable(TargetType.Aircraft, 200);
        Run(1);
        Assert.Equal($"+${PveKillCreditTracker.PendingCredits}", money.CreditsChangeText.Text);
        Assert.Equal(($"${100 + PveKillCreditTracker.PendingCredits}", "8"), (money.CreditsText.Text, money.CoinsText.Text));

        God.AddPlayedTime(60);
        Run(1.1f);
        Assert.Equal(("", "7", 7), (money.CreditsChangeText.Text, money.CoinsText.Text, Game.Coins));

        // From here on it is paid, and no longer comes on top.
        Enemy.Destroy();
        Run(3);
        Assert.Equal(($"${Game.Credits}", $"{Game.Coins}"), (money.CreditsText.Text, money.CoinsText.Text));
    }

    [Fact]
    public void AVariantCountsOnceOnItsButtonAndOnceWhenItIsBuilt()
    {
        DisplayCatalogProvider.EnsureLoaded();
        BuildingKey key = Keys.Buildings.ShipTurret;
        int variant = Enumerable.Range(0, StaticData.Variants.Count)
            .First(index => VariantCatalog.MatchesBuilding(index, key.PrefabName) && VariantCatalog.GetStats(index) is { MaxHealthMultiplier: > 1 });
        Game.AddVariant(variant);
        Game.PlayerLoadout.AddSelectedVariant(variant);
        Open();

        Driver.Click("DefenceButton");
        Driver.Click(key.PrefabName);
        Driver.WaitFor("BuildingDetails");
        string promised = Driver.TextOf("BuildingDetails");
        God.UIManager.SelectBuilding(Build(Player, key));

        Assert.Contains(GauntletVariantDisplay.ResolveVariantLabel(variant), promised);
        Assert.Equal(promised, Driver.TextOf("BuildingDetails"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ABubbleIsTappedAwayOnceAndANewLineGetsItsFullTime(float speed)
    {
        Open();
        Host.Clock.TimeScale.Set(TimeScale.Game, speed);
        HeckleMessage bubble = Hud.TopPanel.EnemyHeckleMessage;
        int dismissals = 0;
        bubble.ManuallyDismissed += (_, _) => dismissals++;

        bubble.ShowText("First", 1);
        Run(0.8f);
        bubble.ShowText("Second", 2);
        Run(1.5f);
        Driver.Click(bubble.SceneObject);
        bubble.OnPointerClick(default);
        Run(0.3f);

        Assert.Equal((1, false), (dismissals, bubble.SceneObject.IsActive));
    }

    [Fact]
    public void ADoubleClickOnABubbleKeepsTheSlotsMarkedBehindIt()
    {
        Open();
        Driver.Click("DefenceButton");
        Driver.Click(Keys.Buildings.ShipTurret.PrefabName);
        HeckleMessage bubble = Hud.TopPanel.EnemyHeckleMessage;
        bubble.ShowText("Boo", 5);

        Driver.Click(bubble.SceneObject);
        Driver.Wait(0.3f);
        Host.ClickAt(Host.Input.PointerPosition);

        Assert.NotEmpty(MarkedSlots);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatBelongsToHecklesObeysTheirSetting(bool areAllowed)
    {
        DataProvider.SettingsManager.HecklesAllowed = areAllowed;
        SceneObject panel = Host.Scenes.Active.Create("Heckles").AddComponent<HeckleVisibilityController>().SceneObject;

        Host.Advance();

        Assert.Equal(areAllowed, panel.IsActive);
    }

    [Fact]
    public void WhoHasOneTurretIsAdvisedToBuildTwoAndAnotherHintOnlyCoversThat()
    {
        Open();
        Build(Player, Keys.Buildings.AirTurret);
        IBuilding shipTurret = Build(Player, Keys.Buildings.ShipTurret);

        Build(Enemy, Keys.Buildings.NavalFactory);
        Assert.Null(ShownHint);

        Build(Enemy, Keys.Buildings.AirFactory);
        Assert.Equal(GetText(Hints.AIR_FACTORY_RESPONSE_HINT), ShownHint);

        shipTurret.Destroy();
        Assert.Equal(GetText(Hints.NAVAL_FACTORY_RESPONSE_HINT), ShownHint);

        Driver.Click(God.TutorialInitialiser.ExplanationPanel.OkButton.SceneObject);
        Assert.Equal(GetText(Hints.AIR_FACTORY_RESPONSE_HINT), ShownHint);

        Build(Player, Keys.Buildings.AirTurret);
        Assert.Null(ShownHint);
    }

    [Fact]
    public void OnlyAMortarNearTheBowAnswersFrigatesAndItsLossIsTold()
    {
        Game.AddUnlockedBuilding(Keys.Buildings.Mortar);
        Open();
        Build(Enemy, Keys.Buildings.NavalFactory);
        Build(Player, Keys.Buildings.ShipTurret);
        Slot[] fromStern = [.. Player.SlotAccessor.GetAllSlots(SlotType.Deck).Where(slot => slot.IsFree).OrderBy(slot => slot.Position.X)];

        BuildMortar(fromStern[0]);
        Assert.Equal(GetText(Hints.NAVAL_FACTORY_RESPONSE_WITH_MORTAR_HINT), ShownHint);

        IBuilding mortar = BuildMortar(fromStern[^1]);
        Assert.NotEqual(GetText(Hints.NAVAL_FACTORY_RESPONSE_WITH_MORTAR_HINT), ShownHint);

        Run(61);
        mortar.Destroy();
        Assert.Equal(GetText(Hints.NAVAL_FACTORY_RESPONSE_WITH_MORTAR_HINT), ShownHint);

        IBuilding BuildMortar(Slot slot) =>
            Player.ConstructBuilding(PrefabFactory.GetBuildingWrapperPrefab(Keys.Buildings.Mortar), slot, ignoreBuildTime: true);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoLosesTheLastAnswerToAThreatIsToldOfItAgainButNotAtOnce(bool isThreatLostToo)
    {
        Open();
        IBuilding factory = Build(Enemy, Keys.Buildings.AirFactory);
        IBuilding[] turrets = [Build(Player, Keys.Buildings.AirTurret), Build(Player, Keys.Buildings.AirTurret)];
        turrets[0].Destroy();
        Run(40);
        Assert.Null(ShownHint);

        turrets[1].Destroy();
        Player.TakeDamage(1, null);
        Assert.NotEqual(GetText(Hints.AIR_FACTORY_RESPONSE_HINT), ShownHint);

        if (isThreatLostToo)
            factory.Destroy();
        Run(21);
        if (isThreatLostToo)
            Build(Enemy, Keys.Buildings.AirFactory);
        else
            Player.TakeDamage(1, null);
        Assert.Equal(GetText(Hints.AIR_FACTORY_RESPONSE_HINT), ShownHint);
    }

    [Fact]
    public void ALessonWaitsForAWarningAndOnceReadStaysAwayFromLaterBattles()
    {
        Open();
        Build(Enemy, Keys.Buildings.AirFactory);
        Player.TakeDamage(1, null);
        Assert.Equal(GetText(Hints.AIR_FACTORY_RESPONSE_HINT), ShownHint);

        ExplanationDismissButton ok = God.TutorialInitialiser.ExplanationPanel.OkButton;
        Driver.Click(ok.SceneObject);
        Assert.Equal(GetText(Hints.PLAYER_DAMAGED_HINT), ShownHint);
        Driver.Click(ok.SceneObject);

        // The next battle has a displayer of its own.
        new HintDisplayer(God.TutorialInitialiser.ExplanationPanel).ShowLesson(Hints.PLAYER_DAMAGED_HINT, GetText(Hints.PLAYER_DAMAGED_HINT));
        Assert.Null(ShownHint);
    }

    [Fact]
    public void WhoPausesAFactoryNoLongerReadsHowTo()
    {
        Open();
        IFactory factory = (IFactory)Build(Player, Keys.Buildings.NavalFactory);
        factory.StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(Keys.Units.AttackBoat));
        Run(1);
        Assert.Equal(GetText(Hints.UNIT_CHOSEN_HINT), ShownHint);

        factory.PauseBuildingUnit();
        Assert.Null(ShownHint);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void UnderFireAHintNamesWhatRepairsKeepFromBeingBuilt(bool isShotDown)
    {
        Open();
        IHintDisplayer panel = StartHints();
        string hint = string.Format(GetText(Hints.ORDER_IS_STALLED_HINT), "Anti-Ship Turret");

        Player.TakeDamage(Player.MaxHealth / 2, null);
        Run(1);
        IBuilding turret = Player.ConstructBuilding(
            PrefabFactory.GetBuildingWrapperPrefab(Keys.Buildings.ShipTurret), Player.SlotAccessor.GetAllSlots(SlotType.Deck)[0]);
        panel.DidNotReceive().ShowLesson(Hints.ORDER_IS_STALLED_HINT, hint);

        Player.TakeDamage(1, null);
        Player.TakeDamage(1, null);
        panel.Received(1).ShowLesson(Hints.ORDER_IS_STALLED_HINT, hint);
        panel.DidNotReceive().HideHint(hint);

        if (isShotDown)
            turret.Destroy();
        else
            turret.ToggleDroneConsumerFocusCommand.Execute();
        panel.Received(1).HideHint(hint);
        panel.Received().HideHint(GetText(Hints.ORDER_HAS_TO_WAIT_HINT));
    }

    [Fact]
    public void HelpLabelsSuitTheOpenPanelsAndHoldTheCamera()
    {
        Open();
        NavigationPermitters navigation = new();
        Hud.HelpLabelInitialiser.Initialise(
            Hud.LeftPanel, Hud.RightPanel, FactoryProvider.Sound.UISoundPlayer, new NavigationPermitterManager(navigation));

        Driver.Click("DefenceButton");
        Driver.Click("HelpButton");
        Assert.Equal((true, false), (Driver.Shows("BuildMenuHelp"), Driver.Shows("BuildingCategoriesHelp")));
        Assert.False(navigation.SwipeFilter.IsMatch);

        Driver.Click("CloseHelpButton");
        Assert.False(Driver.Shows("BuildMenuHelp"));
        Assert.True(navigation.SwipeFilter.IsMatch);
    }

    [Fact]
    public void AnInfoBlockAndAProgressBarFollowWhatTheyAreGiven()
    {
        Open();
        SceneObject block = Host.Scenes.Active.Create("Block");
        (FillImage health, FillImage progress) = (block.AddChild("Health").AddComponent<FillImage>(), block.AddChild("Work").AddComponent<FillImage>());
        Label drones = block.AddChild("Drones").AddComponent<Label>();
        block.AddComponent(new CruiserInfoController(
            health.SceneObject.AddComponent(new HealthBarController(AddOutline(), health, AddOutline())),
            drones.SceneObject.AddComponent(new NumOfDronesController { NumOfDronesText = drones }))).Initialise(Player);

        Build(Player, Keys.Buildings.DroneStation);
        IBuilding turret = Player.ConstructBuilding(
            PrefabFactory.GetBuildingWrapperPrefab(Keys.Buildings.ShipTurret), Player.SlotAccessor.GetAllSlots(SlotType.Deck)[0]);
        progress.SceneObject.AddComponent(new BuildableProgressBarController(AddOutline(), progress)).Buildable = turret;
        Run(2);
        Player.TakeDamage(Player.MaxHealth / 2, null);

        Assert.Equal(("6", 0.5f, turret.BuildProgress), (drones.Text, health.FillAmount, progress.FillAmount));

        SpriteRenderer AddOutline() => block.AddChild("Outline").AddComponent<SpriteRenderer>();
    }

    private static string GetText(string key) => LocTableCache.CommonTable.GetString(key);

    private IHintDisplayer StartHints()
    {
        IHintDisplayer panel = Substitute.For<IHintDisplayer>();
        _ = new HintManager(
            new BuildingMonitor(Enemy), new BuildingMonitor(Player), new FactoryMonitor(Player.BuildingMonitor),
            new CruiserDamageMonitor(Player), Player.DroneFocuser, God.GameEndMonitor, new NonRepeatingHintDisplayer(panel));
        return panel;
    }
}
