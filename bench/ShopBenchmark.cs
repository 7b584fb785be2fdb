/*
 * Opens the tabs of the shop one after another, with all buildings and units unlocked, and times
 * the opening and the scrolling of each. Run unlocks and loads first, then drives frames until the
 * menus are ready and settled. Each Measure call opens a tab, lets it settle and scrolls its tiles
 * from end to end, with TimeFrame taking this thread's time for one action and the frame after it.
 */
using System.Numerics;
using Ironwake.Content;
using Ironwake.Content.Layouts;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.ShopScreens;

namespace Ironwake.Bench;

/// <summary>The shop with everything unlocked: processor time until each tab's first picture, and of a frame while it scrolls.</summary>
internal sealed class ShopBenchmark : IBenchmark
{
    private const int SettlingFrames = 60;
    private const int ScrollFrames = 300;

    public string Name => "shop";

    public void Run(Table table)
    {
        using GameHost host = new();
        host.TakeMainThread();
        GameContent.Load(host);
        DataProvider.Initialise();
        StaticData.BuildingKeys.ToList().ForEach(DataProvider.GameModel.AddUnlockedBuilding);
        StaticData.UnitKeys.ToList().ForEach(DataProvider.GameModel.AddUnlockedUnit);
        host.Scenes.LoadAsync(GameScenes.First).Forget("The game");
        // Nothing else advances the host, so loading gets on only while these frames run.
        while (!ScreensSceneGod.IsFullyLoadedForAutoQuit)
            Frame();

        ScreensSceneGod menus = ScreensSceneGod.Instance!;
        ShopPanelScreenController shop = menus.ShopPanelScreen;
        menus.GotoHubScreen();
        // Used only to run 60 frames; the median is dropped.
        Stopclock.MedianInMs(SettlingFrames, Frame);
        // The scroll view is looked up before the tab opens, so it must exist by then.
        Measure("shop", menus.GotoShopScreen, shop.CaptainsContainer.ItemContainer);
        Measure("heckles", shop.InitialiseHeckles, shop.HecklesContainer.ItemContainer);
        Measure("body kits", shop.InitialiseBodykits, shop.BodykitsContainer.ItemContainer);
        Measure("variants", shop.InitialiseVariants, shop.VariantsContainer.ItemContainer);

        void Frame()
        {
            host.Advance();
            host.Drawing.BuildFrame();
        }

        double TimeFrame(Action before)
        {
            double start = ThreadClock.NowInMs;
            before();
            Frame();
            return ThreadClock.NowInMs - start;
        }

        void Measure(string tab, Action open, ScrollView tiles)
        {
            // Opening counts as two frames: the one that follows the action and the next.
            table.Add($"{tab}, opening", TimeFrame(open) + TimeFrame(() => { }), "ms");
            Stopclock.MedianInMs(SettlingFrames, Frame);

            // Moves both axes, in opposite directions, so one loop serves tiles that scroll either
            // way: frame 75 sets (0.25, 0.75).
            double[] times = [.. Enumerable.Range(0, ScrollFrames).Select(frame => (float)frame / ScrollFrames)
                .Select(share => TimeFrame(() => tiles.NormalisedPosition = new Vector2(share, 1 - share)))];
            table.Add($"{tab}, a scrolling frame", times.Average(), "ms");
            table.Add($"{tab}, the slowest", times.Max(), "ms");
        }
    }
}
