using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Cameras;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;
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

        // That lowers the score below what pays a coin, but one that was shown stays.
        God.AddPlayedTime(60);
        Run(1.1f);
        Assert.Equal(("", "8", 7), (money.CreditsChangeText.Text, money.CoinsText.Text, Game.Coins));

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

    [Fact]
    public void ABubbleIsTappedAwayOnceAndANewLineGetsItsFullTime()
    {
        Open();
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
    public void AHintComesWithEachThreatAndGoesWithItsAnswer()
    {
        Open();
        foreach ((BuildingKey threat, BuildingKey answer, string hint) in ((BuildingKey, BuildingKey, string)[])
            [
                (Keys.Buildings.AirFactory, Keys.Buildings.AirTurret, Hints.AIR_FACTORY_RESPONSE_HINT),
                (Keys.Buildings.NavalFactory, Keys.Buildings.ShipTurret, Hints.NAVAL_FACTORY_RESPONSE_HINT),
                (Keys.Buildings.Artillery, Keys.Buildings.ShieldGenerator, Hints.OFFENSIVE_RESPONSE_HINT),
            ])
        {
            Build(Enemy, threat);
            Build(Player, Keys.Buildings.DroneStation);
            Assert.Equal(GetText(hint), ShownHint);

            Build(Player, answer);
            Assert.Null(ShownHint);
        }
    }

    [Fact]
    public void AHintThatWasReadStaysAwayAndTheEndOfTheBattleTakesAnyOther()
    {
        Open();
        Build(Enemy, Keys.Buildings.AirFactory);
        Driver.Click("OkButton");
        Build(Enemy, Keys.Buildings.AirFactory);
        Assert.Null(ShownHint);

        Player.TakeDamage(1, null);
        Assert.Equal(GetText(Hints.PLAYER_DAMAGED_HINT), ShownHint);

        Enemy.Destroy();
        Assert.Null(ShownHint);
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
        (FillImage health, FillImage progress) = (block.AddChild("Health").AddComponent(new FillImage()), block.AddChild("Work").AddComponent(new FillImage()));
        Label drones = block.AddChild("Drones").AddComponent(new Label());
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
}
