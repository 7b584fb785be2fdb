using System.Runtime;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Engine.Storage;
using Ironwake.Utils.Localisation;

namespace Ironwake.Desktop;

/// <summary>The game in a window.</summary>
internal static class Program
{
    private static int Main(string[] arguments)
    {
        ConsoleLog.Start();
        try
        {
            LaunchOptions options = LaunchOptions.Read(arguments);
            ConsoleLog.ShowsInformation = options.IsVerbose;
            Run(options);
            return 0;
        }
        catch (FormatException exception)
        {
            Log.Error(exception.Message);
            Console.Error.WriteLine(LaunchOptions.Usage);
            return 2;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "The game ends");
            return 1;
        }
    }

    private static void Run(LaunchOptions options)
    {
        PersistentFolder folder = options.DataFolder is { } path ? new PersistentFolder(path) : PersistentFolder.Default();
        CompileAhead(folder);
        PictureLibraries.LoadInBackground();
        using GameHost host = new(new HostOptions { StartTime = DateTimeOffset.UtcNow, Folder = folder });
        GameRunner.Prepare(host, options.SaveSuffix);
        if (!host.Scenes.IsRegistered(options.Scene))
            throw new FormatException($"There is no scene \"{options.Scene}\".");

        GameRunner.PlayInWindow(host, options.Width, options.Height, () =>
        {
            DataProvider.GameModel.Settings.InitialiseGraphicsSettings();
            LocTableCache.PreloadStartupAsync().Forget("Loading the texts");
            host.QuitRequested += _ => DataProvider.SaveGame();
            host.Scenes.LoadAsync(options.Scene).Forget($"Scene {options.Scene}");
        });
    }

    /// <summary>Lets another thread compile the code that the last run needed, before this one comes to it.</summary>
    private static void CompileAhead(PersistentFolder folder)
    {
        ProfileOptimization.SetProfileRoot(folder.Path);
        ProfileOptimization.StartProfile("startup.profile");
    }
}
