using System.Globalization;
using Ironwake.Desktop;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Scenes.Test.Balancing.Tables;
using Ironwake.Scenes.Test.Campaign;
using Ironwake.Scenes.Test.GauntletRuns;
using Ironwake.Scenes.Test.Running;

namespace Ironwake.Scenes.Test;

/// <summary>Opens, checks and pictures small battle situations. None of them touches the player's saved game.</summary>
internal static class Program
{
    private const string Usage =
        """
        TestScenes [NAME]                          open a scene in the window; the start of its name will do
        TestScenes --list [PREFIX]                 name the scenes
        TestScenes --check [PREFIX]                let them judge themselves, without a window
        TestScenes --balance [PREFIX | BUILDABLE]  fight the arsenal's pairings and print their tables
        TestScenes --campaign [PREFIX]             let scripted captains fight the levels and side quests: Level3, Quest08
        TestScenes --gauntlet [NUMBER]             let a sensible and an idle player run the Gauntlet; so many whole runs
        TestScenes --picture OUT.png SECONDS NAME  save a picture after so much game time, without a window
                   [WIDTH HEIGHT]                  of this size
        """;

    /// <summary>Unless the caller says how many.</summary>
    private const string RunsOfTheGauntlet = "30";

    private const int Width = 1600;
    private const int Height = 900;

    private static int Main(string[] arguments)
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        try
        {
            return Run(arguments) ? 0 : 1;
        }
        catch (FormatException exception)
        {
            Console.Error.WriteLine(exception.Message);
            Console.Error.WriteLine(Usage);
            return 2;
        }
    }

    private static bool Run(string[] arguments) => arguments switch
    {
        ["--list", .. { Length: <= 1 } prefix] => List(Choose(prefix)),
        ["--check", .. { Length: <= 1 } prefix] => SceneChecker.CheckAll(prefix.FirstOrDefault("")),
        ["--balance", .. { Length: <= 1 } filter] => BalanceReport.Print(filter.FirstOrDefault("")),
        ["--picture", var path, var seconds, var name] => SavePicture(Find(name), float.Parse(seconds), path, new Vector2(Width, Height)),
        ["--picture", var path, var seconds, var name, var width, var height] =>
            SavePicture(Find(name), float.Parse(seconds), path, new Vector2(int.Parse(width), int.Parse(height))),
        ["--campaign", .. { Length: <= 1 } filter] => CampaignReport.Print(filter.FirstOrDefault("")),
        ["--gauntlet", .. { Length: <= 1 } numOfRuns] => GauntletReport.Print(int.Parse(numOfRuns.FirstOrDefault(RunsOfTheGauntlet))),
        [] or [not ['-', ..]] => Play(Find(arguments.FirstOrDefault(""))),
        _ => throw new FormatException("These arguments mean nothing."),
    };

    private static List<TestScene> Choose(string[] prefix) => SceneCatalogue.BeginningWith(prefix.FirstOrDefault(""));

    /// <summary>The scene of that name, or else the first whose name begins so.</summary>
    private static TestScene Find(string name) => name.StartsWith(BalanceReport.ScenePrefix, StringComparison.OrdinalIgnoreCase)
        ? BalanceReport.FindScene(name)
        : SceneCatalogue.BeginningWith(name)[0];

    private static bool List(List<TestScene> scenes)
    {
        scenes.ForEach(scene => Console.WriteLine(scene.Name));
        return true;
    }

    private static bool SavePicture(TestScene scene, float seconds, string path, Vector2 size)
    {
        ConsoleLog.Start();
        using WindowlessRun run = new(scene, size);
        run.Run(seconds);
        run.SavePicture(path);
        return run.Error is null;
    }

    private static bool Play(TestScene scene)
    {
        ConsoleLog.Start();
        PictureLibraries.LoadInBackground();
        using GameHost host = new();
        GameRunner.Prepare(host);
        GameRunner.PlayInWindow(host, Width, Height, () =>
        {
            SceneObject keys = new(nameof(SceneKeys));
            host.Scenes.Keep(keys);
            keys.AddComponent(new SceneKeys(scene));
        });
        return true;
    }
}
