/*
 * Walks through the game's screens on one GameHost and records what each opening costs. Run loads
 * the content and the saved game, then opens screen after screen through Measure, which drives the
 * frames by hand until the navigator has arrived. The order of the steps matters, because a figure
 * stands for a first visit only while nothing earlier has opened that screen. At the end FightOn
 * plays whole battles untimed, and the heap is read after two of them and after ten more.
 */
using System.Numerics;
using Ironwake.Content;
using Ironwake.Content.Layouts;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.LoadoutScreen.Items;
using Ironwake.Utils;

namespace Ironwake.Bench;

/// <summary>
/// How long the player waits for each screen the first time: the processor time until its first picture, or a sixtieth
/// of a second for each frame that took less. Then what battles leave in memory. Run it alone, or other benchmarks will
/// have compiled the code already.
/// </summary>
internal sealed class MenusBenchmark : IBenchmark
{
    private const double FrameInMs = 1000.0 / 60;
    /// <summary>
    /// Gives up waiting after 1200 frames, 20 s at 60 a second; the row then shows the wait up to
    /// there.
    /// </summary>
    private const int MostFrames = 1200;
    private const int SettlingFrames = 60;
    private const int ScrollingFrames = 180;
    private const int NumOfBattles = 10;
    private const int FramesOfBattle = 1800;

    public string Name => "menus";

    /// <summary>
    /// Read at each use and not kept in a local, so that a call after a change of scene gets the
    /// instance of that moment.
    /// </summary>
    private static ScreensSceneGod Menus => ScreensSceneGod.Instance!;

    /// <summary>
    /// The forced collection comes first, so garbage is left out and only what is still held
    /// counts.
    /// </summary>
    private static double MemoryInMB => GC.GetTotalMemory(forceFullCollection: true) / 1e6;

    public void Run(Table table)
    {
        using GameHost host = new();
        host.TakeMainThread();
        PictureLibraries.LoadInBackground();
        table.Add("content and saved game", Time(() => GameContent.Load(host)) + Time(() => DataProvider.Initialise()), "ms");

        // The program opens its window meanwhile.
        GameContent.WarmUpInBackground().Wait();
        Measure("open window to home screen", () => host.Scenes.LoadAsync(GameScenes.First).Forget("The game"));
        table.Add("a frame of the home screen", Stopclock.MedianInMs(SettlingFrames, Frame), "ms");
        Measure("hub", () => Menus.GotoHubScreen());
        table.Add("a frame of the hub", Stopclock.MedianInMs(SettlingFrames, Frame), "ms");
        Measure("settings", () => Menus.GoToSettingsScreen());
        Measure("skirmish", () => Menus.GoToSkirmishScreen());
        Measure("shop", () => Menus.GotoShopScreen());
        Measure("map", () => Menus.GoToLevelsScreen());
        // Must come before the loadout screen opens, so that its lists are built at full length.
        UnlockEverything(DataProvider.GameModel);
        Measure("loadout, with everything unlocked", () => Menus.GoToLoadoutScreen());
        // Looks for the panel in the current screen, so it has to follow the opening of the
        // loadout directly.
        MeasureScrolling(Menus.CurrentScreen!.SceneObject.GetComponentInChildren<ItemsPanel>()!.ScrollRect);
        Measure("battle", () => Menus.LoadBattleScene());
        Measure("back to the menus", () => SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: true));
        // The battle measured above was the first, so one more makes two.
        FightOn(1);
        table.Add("memory after two battles", MemoryInMB, "MB");
        FightOn(NumOfBattles);
        table.Add("after ten more", MemoryInMB, "MB");

        void Frame()
        {
            host.Advance();
            host.Drawing.BuildFrame();
        }

        // Adds up the opening, each frame until arrival at no less than 16.7 ms, and one more
        // frame at its bare cost. An opening of 5 ms, frames of 30 and 4 ms and a last one of 10
        // ms give 5 + 30 + 16.7 + 10 = 61.7 ms.
        void Measure(string screen, Action open)
        {
            double wait = Time(open);
            int frames = 0;
            do
                wait += Math.Max(FrameInMs, Time(Frame));
            while (!HasArrived() && ++frames < MostFrames);
            table.Add(screen, wait + Time(Frame), "ms");

            // Lets work left over from this screen run out, or the next measurement would pay for
            // it.
            for (int frame = 0; frame < SettlingFrames; frame++)
                Frame();
        }

        void MeasureScrolling(ScrollView hulls)
        {
            // The position goes from 1/180 to 1 in even steps. The array is filled at once, so the
            // average and the maximum below read the same run.
            double[] frames = [.. Enumerable.Range(1, ScrollingFrames).Select(frame => Time(() =>
            {
                hulls.NormalisedPosition = new Vector2((float)frame / ScrollingFrames, 0);
                Frame();

                // Other threads paint what comes next, and have a real frame's time for it. Sleep costs none of this one's.
                Thread.Sleep(TimeSpan.FromMilliseconds(FrameInMs));
            }))];
            table.Add("a frame of scrolling through all hulls", frames.Average(), "ms");
            table.Add("the slowest of those frames", frames.Max(), "ms");
        }

        void FightOn(int numOfBattles)
        {
            for (int battle = 0; battle < numOfBattles; battle++)
            {
                GoTo(() => Menus.LoadBattleScene());
                for (int frame = 0; frame < FramesOfBattle; frame++)
                    Frame();
                GoTo(() => SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: true));
            }
        }

        void GoTo(Action open)
        {
            open();
            do
                Frame();
            while (!HasArrived());
        }

        // The "or" belongs to the pattern, so both halves must hold: no destination is pending,
        // and the active scene is one of the two. A change of screen that sets no destination
        // therefore counts as arrived after one frame.
        bool HasArrived() => SceneNavigator.Destination is null && host.Scenes.Active.Name is SceneNames.SCREENS_SCENE or SceneNames.BATTLE_SCENE;
    }

    private static void UnlockEverything(GameModel game)
    {
        StaticData.HullKeys.ToList().ForEach(game.AddUnlockedHull);
        StaticData.BuildingKeys.ToList().ForEach(game.AddUnlockedBuilding);
        StaticData.UnitKeys.ToList().ForEach(game.AddUnlockedUnit);
    }

    private static double Time(Action work)
    {
        double start = ThreadClock.NowInMs;
        work();
        return ThreadClock.NowInMs - start;
    }
}
