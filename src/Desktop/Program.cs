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
using SDL;

namespace Ironwake.Desktop;

/// <summary>The game in a window.</summary>
internal static class Program
{
    private const int Failed = 1;
    private const int WrongArguments = 2;
    private const int AlreadyRunning = 3;

    private static string? _errorLog;

    private static int Main(string[] arguments)
    {
        ConsoleLog.Start();
        AppDomain.CurrentDomain.UnhandledException += (_, thrown) => ReportEnd((Exception)thrown.ExceptionObject);
        try
        {
            LaunchOptions options = LaunchOptions.Read(arguments);
            if (options.AsksForHelp)
                return ShowHelp();

            ConsoleLog.ShowsInformation = options.IsVerbose;
            CommandLineBootstrap.Parse(arguments);
            return RunAlone(options);
        }
        catch (FormatException exception)
        {
            Log.Error(exception.Message);
            Console.Error.WriteLine(LaunchOptions.Usage);
            Notice.Show($"{exception.Message}\n\n{LaunchOptions.Usage}");
            return WrongArguments;
        }
        catch (NoScreenException exception)
        {
            return Fail(exception.Message);
        }
        catch (Exception exception)
        {
            ReportEnd(exception);
            return Failed;
        }
    }

    private static int ShowHelp()
    {
        Console.WriteLine(LaunchOptions.Usage);

        // There, the program has no terminal unless it was given one.
        if (OperatingSystem.IsWindows())
            Notice.Show(LaunchOptions.Usage, SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION);
        return 0;
    }

    private static void ReportEnd(Exception exception)
    {
        const string What = "The game ends";
        Log.Exception(exception, What);
        Notice.Show($"{What}: {exception.Message}" + (_errorLog is null ? "" : $"\n\n{_errorLog} says more."));
    }

    private static int Fail(string text, int exitCode = Failed)
    {
        Log.Error(text);
        Notice.Show(text);
        return exitCode;
    }

    /// <summary>Two copies on one saved game would overwrite each other's progress.</summary>
    private static int RunAlone(LaunchOptions options)
    {
        PersistentFolder folder = OpenFolder(options);
        _errorLog = ErrorLog.Start(folder);
        using IDisposable? claim = Serializer.TryLock(folder, CommandLineBootstrap.SaveSuffix);
        if (claim is null)
        {
            return Fail(
                $"Another copy of the game is using this saved game in {folder.Path}. " +
                "Close it, or play another saved game with --saveSuffix NAME.",
                AlreadyRunning);
        }

        Run(options, folder);
        return 0;
    }

    /// <summary>A folder that can't be written must not keep anybody from playing, unless it holds a game that would seem lost.</summary>
    private static PersistentFolder OpenFolder(LaunchOptions options)
    {
        string path = options.DataFolder ?? PersistentFolder.DefaultPath;
        try
        {
            PersistentFolder folder = new(path);
            folder.TryOut();
            return folder;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException && !Serializer.HasSavedGames(path))
        {
            string text = $"{path} can't be written, so nothing of this game will be kept. ({exception.Message})";
            Log.Warning(text);
            Notice.Show(text);
            return PersistentFolder.Temporary();
        }
    }

    private static void Run(LaunchOptions options, PersistentFolder folder)
    {
        CompileAhead(folder);
        PictureLibraries.LoadInBackground();
        using GameHost host = new(new HostOptions
        {
            UsesMachineDate = true, Folder = folder, PreferencesSuffix = CommandLineBootstrap.SaveSuffix,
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
