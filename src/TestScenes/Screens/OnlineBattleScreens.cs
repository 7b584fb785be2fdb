using Ironwake.Content.Layouts.Battle.Hud;
using Ironwake.Content.Layouts.Screens;
using Ironwake.Data;
using Ironwake.PvP.Battle;
using Ironwake.PvP.Ending;
using Ironwake.PvP.Matchplay;
using Ironwake.Scenes.BattleScene;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.Utils.Debugging;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>What an online battle adds to the display, shown over a lone one, and the results that follow it.</summary>
internal sealed class OnlineBattleScreens : ScreenFamily
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Screen("OnlineBattle/Heckles", async stage =>
        {
            DataProvider.GameModel.PlayerLoadout.CurrentHeckles =
                [.. Enumerable.Range(0, StaticData.Heckles.Count).OrderByDescending(LengthOfHeckle).Take(3)];
            await StartAsync(stage);
            await stage.ClickAsync("HecklesButton", "Heckle3");
            await stage.ClickAsync("HecklesButton");
        }),
        Screen("OnlineBattle/Moods", async stage =>
        {
            PvPCaptainExoHUDController captains = (await StartAsync(stage)).Captains;
            Action[] moods =
            [
                captains.DoLeftTaunt, captains.DoRightAngry, captains.DoRightTaunt, captains.DoLeftAngry, captains.DoLeftHappy, captains.DoRightHappy,
            ];
            for (int i = 0; i < moods.Length; i++)
                captains.LeftAnimator.CallAfter(i, moods[i]);
        }),
        .. NewAndFull("OnlineBattle/Victory", stage => ShowResultsAsync(stage, panel => panel.SimulatePvPWin())),
        Screen("OnlineBattle/Defeat", stage => ShowResultsAsync(stage, panel =>
        {
            panel.SimulatePvPLoss();
            PvPBattleSceneGodTunnel.EnemyCruiserType = Enum.GetValues<HullType>().Where(PlayerChecks.IsHull).MaxBy(LengthOfName);
            PvPDestructionRecap.CaptureFromTunnel(wasVictory: false);
        })),
    ];

    private static int LengthOfName(HullType hull) => PrefabFactory.GetCruiserPrefab(Hulls.GetFirstKeyForHullType(hull)!).Name.Length;

    private static int LengthOfHeckle(int index) => LocTableCache.HecklesTable.GetString(StaticData.Heckles[index].StringKeyBase).Length;

    private static async Task<PvPHud> StartAsync(GalleryStage stage)
    {
        BattleSceneGod god = await HudScreens.StartAsync(stage);
        god.Hud.RightPanelInitialiser.SpeedPanel.SceneObject.IsActive = god.Hud.Currency.SceneObject.IsActive = false;
        PvPHud hud = OnlineHudLayout.AddTo(god.SceneObject.Scene!, god.Hud);
        hud.HecklePanel.Initialise(
            FactoryProvider.Sound.UISoundPlayer, god.UIManager, god.Hud.ItemDetails, god.Components.BackgroundClickableEmitter, god.SpeechBubbles.Player.Show);
        return hud;
    }

    private static async Task ShowResultsAsync(GalleryStage stage, Action<AdminPanel> simulate)
    {
        DataProvider.GameModel.GameMap = (int)Map.RioBattlesport;
        simulate(AdminPanelLayout.Build(stage.Canvas, isKept: true));
        await stage.UntilShownAsync("AircraftCard");
        await stage.ClickAsync("SkipButton");
        await stage.UntilShownAsync("RewardsCounter");
    }
}
