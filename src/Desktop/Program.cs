using System.Runtime;
using Ironwake.Content;
using Ironwake.Content.Layouts;
using Ironwake.Data;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Engine.Storage;
using Ironwake.Integrations.Discord;
using Ironwake.Utils.Localisation;

namespace Ironwake.Desktop;

/// <summary>The game in a window.</summary>
internal static class Program
{
    private const int Failed = 1;
    private const int WrongArguments = 2;
    private const int AlreadyRunning = 3;

    private static int Main(string[] arguments)
    {
        ConsoleLog.Start();
        try
        {
            LaunchOptions options = LaunchOptions.Read(arguments);
            ConsoleLog.ShowsInformation = options.IsVerbose;
            CommandLineBootstrap.Parse(arguments);
            return RunAlone(options);
        }
        catch (FormatException exception)
        {
            Log.Error(exception.Message);
            Console.Error.WriteLine(LaunchOptions.Usage);
            return WrongArguments;
        }
        catch (NoScreenException exception)
        {
            Log.Error(exception.Message);
            return Failed;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "The game ends");
            return Failed;
        }
    }

    /// <summary>Two copies on one saved game would overwrite each other's progress.</summary>
    private static int RunAlone(LaunchOptions options)
    {
        PersistentFolder folder = options.DataFolder is { } path ? new PersistentFolder(path) : PersistentFolder.Default();
        using IDisposable? claim = Serializer.TryLock(folder, CommandLineBootstrap.SaveSuffix);
        if (claim is null)
        {
            Log.Error(
                $"Another copy of the game is using this saved game in {folder.Path}. " +
                "Close it, or play another saved game with --saveSuffix NAME.");
            return AlreadyRunning;
        }

        Run(options, folder);
        return 0;
    }

    private static void Run(LaunchOptions options, PersistentFolder folder)
    {
        CompileAhead(folder);
        PictureLibraries.LoadInBackground();
        using GameHost host = new(new HostOptions
        {
            StartTime = DateTimeOffset.UtcNow, Folder = folder, PreferencesSuffix = CommandLineBootstrap.SaveSuffix,
        });
        GameRunner.Prepare(host, CommandLineBootstrap.SaveSuffix);
        GameContent.WarmUpInBackground().Forget("Reading rows ahead");
        using OnlineSetUp online = new(folder, options.Server, CommandLineBootstrap.SaveSuffix);
        if (!host.Scenes.IsRegistered(options.Scene))
            throw new FormatException($"There is no scene \"{options.Scene}\", only {string.Join(", ", host.Scenes.RegisteredNames)}.");

        GameRunner.PlayInWindow(host, options.Width, options.Height, () =>
        {
            DataProvider.GameModel.Settings.InitialiseGraphicsSettings();
            if (options.HasSize)
                host.Window.HasVerticalSync = DataProvider.SettingsManager.VSync;
            else
                DataProvider.SettingsManager.ApplyTo(host.Window);

            // Only the way through the entry scene leads to the cloud, so no other start may wait for it with saving.
            if (options.Scene != GameScenes.First)
                DataProvider.ReleaseBootCloudRecoveryDeferral();
            LocTableCache.PreloadStartupAsync().Forget("Loading the texts");
            host.QuitRequested += _ =>
            {
                // The server's answer won't be waited for, and a game that looks new is recovered at the next start too.
                DataProvider.ReleaseBootCloudRecoveryDeferral();
                DataProvider.SaveGame();
            };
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
