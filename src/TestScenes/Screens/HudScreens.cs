using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Content.Layouts.Battle;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Scenes.BattleScene;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Cameras;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>Every panel of the battle's display, in a real battle.</summary>
internal sealed class HudScreens : ScreenFamily
{
    /// <summary>With the full save, this level's enemy has a long name.</summary>
    private const int LateLevel = 31;

    public override IEnumerable<TestScene> Describe() =>
    [
        .. NewAndFull("Hud", StartAsync),
        Full("Hud/Fight", async stage =>
        {
            BattleSceneGod god = await StartAsync(stage);
            BuildingKey[] arms = [Buildings.Artillery, Buildings.RocketLauncher, Buildings.AirTurret, Buildings.SamSite, Buildings.ShieldGenerator, Buildings.Mortar];
            foreach (BuildingKey key in arms)
                Helper.Erect(god.PlayerCruiser, key);
            for (int i = 0; i < 3; i++)
            {
                Launch(Units.Gunship, new Vector2(-16 + 3 * i, 8), god.AICruiser);
                Launch(Units.Frigate, new Vector2(-6 + 6 * i, Constants.WATER_LINE), god.AICruiser);
            }

            await stage.ClickAsync("DefenceButton");
        }),
        .. NewAndFull("Hud/BuildMenu", async stage =>
        {
            await StartAsync(stage);
            await stage.ClickAsync("DefenceButton", Buildings.ShipTurret.PrefabName);
        }),
        .. NewAndFull("Hud/Units", async stage =>
        {
            BattleSceneGod god = await StartAsync(stage);
            IFactory factory = (IFactory)Helper.Erect(god.PlayerCruiser, Buildings.NavalFactory);
            god.UIManager.ShowFactoryUnits(factory);
            await stage.ClickAsync(Units.AttackBoat.PrefabName, "ExtendButton");
        }),
        NewAndFull("Hud/Upgrade", async stage =>
        {
            BattleSceneGod god = await StartAsync(stage);
            DroneStation station = (DroneStation)Helper.Erect(god.PlayerCruiser, Buildings.DroneStation);
            god.UIManager.SelectBuilding(station);
            god.UIManager.ShowDroneStationUpgrades(station);
        })[^1],
        Screen("Hud/Orders", async stage =>
        {
            BattleSceneGod god = await StartAsync(stage);
            IBuilding factory = Helper.Erect(god.PlayerCruiser, Buildings.NavalFactory);
            ((IFactory)factory).StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(Units.AttackBoat));
            factory.TakeDamage(factory.MaxHealth / 2, null);
            god.UIManager.SelectBuilding(factory);
        }),
        Screen("Hud/Trouble", async stage =>
        {
            BattleSceneGod god = await StartAsync(stage);
            god.PlayerCruiser.TakeDamage(0.8f * god.PlayerCruiser.MaxHealth, null);
            god.AICruiser.TakeDamage(0.4f * god.AICruiser.MaxHealth, null);
            PveKillCreditTracker.AddRaw(12);
            god.Hud.LeftPanel.PopLimitReachedFeedback.IsVisible = true;
            god.SpeechBubbles.Player.Show(0);
            god.SpeechBubbles.Enemy.Show(1);
            god.UIManager.ShowCruiserDetails(god.AICruiser);
        }),
        Screen("Hud/ToolTip", async stage =>
        {
            BattleSceneGod god = await StartAsync(stage);
            GameHost.Current.Input.ReportPointer(god.Hud.LeftPanelInitialiser.DronesPanelInitialiser.SceneObject.RectTransform!.WorldBounds.Centre);
            await stage.UntilAsync(() => ToolTipManager.Instance!.SceneObject.IsActive, "the tooltip is shown");
        }),
        Screen("Hud/Menu", async stage =>
        {
            await StartAsync(stage);
            await stage.ClickAsync("MainMenuButton");
        }),
        Screen("Hud/Menu/Bonuses", async stage =>
        {
            BattleSceneGod god = await StartAsync(stage);
            await stage.ClickAsync("MainMenuButton");
            god.Hud.RightPanelInitialiser.ModalMenu.PauseBonusStats!.ShowAllRows();
        }),
        Screen("Hud/Menu/Settings", async stage =>
        {
            await StartAsync(stage);
            await stage.ClickAsync("MainMenuButton", "SettingsButton");
        }),
        Screen("Hud/Help", async stage =>
        {
            BattleHud hud = (await StartAsync(stage)).Hud;
            hud.HelpLabelInitialiser.Initialise(
                hud.LeftPanel, hud.RightPanel, FactoryProvider.Sound.UISoundPlayer, new NavigationPermitterManager(new NavigationPermitters()));
            await stage.ClickAsync("HelpButton");
        }),
        Screen("Hud/DeveloperSpeed", stage => stage.Canvas.AddDeveloperSpeedControl()),
    ];

    public static async Task<BattleSceneGod> StartAsync(GalleryStage stage)
    {
        GameModel game = DataProvider.GameModel;
        game.SelectedLevel = Math.Clamp(game.NumOfLevelsCompleted, 1, LateLevel);
        if (game.SelectedLevel == LateLevel)
            FillLoadout(game);

        ApplicationModel.Mode = GameMode.Campaign;
        return await stage.OpenBattleAsync();
    }

    /// <summary>Full menus, with a variant of everything that has one.</summary>
    private static void FillLoadout(GameModel game)
    {
        StaticData.BuildingKeys.ToList().ForEach(game.PlayerLoadout.AddBuilding);
        StaticData.UnitKeys.ToList().ForEach(game.PlayerLoadout.AddUnit);
        game.PlayerLoadout.SelectedVariants = [.. Enumerable.Range(0, StaticData.Variants.Count).Where(VariantCatalog.IsSelectable)];
    }

    private static void Launch(UnitKey key, Vector2 position, Cruiser cruiser) =>
        ReadyUnits.Launch(PrefabFactory.GetUnitWrapperPrefab(key).Buildable, position, cruiser);
}
