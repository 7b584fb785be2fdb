using System.Diagnostics;
using Ironwake.Content;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Engine.Storage;
using Ironwake.Utils;
using Raylib_cs;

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
        PictureLibraries.LoadInBackground();
        using GameHost host = new(new HostOptions
        {
            StartTime = DateTimeOffset.UtcNow,
            Folder = options.DataFolder is { } folder ? new PersistentFolder(folder) : PersistentFolder.Default(),
        });
        PhysicsLayers.SetUp(host.Physics);
        host.Pointer.WorldLayers = PhysicsLayers.UnderPointer;
        GameContent.Load(host);
        DataProvider.Initialise(options.SaveSuffix);
        if (!host.Scenes.IsRegistered(options.Scene))
            throw new FormatException($"There is no scene \"{options.Scene}\".");

        using GameWindow window = new(host, options.Width, options.Height);
        using SoundDevice sound = new(host.Sound.Mixer);
        if (host.Sound.Mixer.IsHeard)
            SoundContent.PrepareEffects(host.Assets);
        using DrawListPlayer player = new();
        host.TakeMainThread();
        DataProvider.GameModel.Settings.InitialiseGraphicsSettings();
        DataProvider.SynchroniseAsync().Forget("Synchronising the saved game");
        host.QuitRequested += _ => DataProvider.SaveGame();
        host.Scenes.LoadAsync(options.Scene).Forget($"Scene {options.Scene}");
        Loop(host, window, player);
    }

    private static void Loop(GameHost host, GameWindow window, DrawListPlayer player)
    {
        FramePacer pacer = new();
        InputReader input = new(host.Input);
        long before = Stopwatch.GetTimestamp();
        while (!host.HasQuit)
        {
            long now = Stopwatch.GetTimestamp();
            int frames = pacer.Take(Stopwatch.GetElapsedTime(before, now).TotalSeconds, out double lost);
            before = now;
            host.Clock.SkipRealTime(lost);
            if (frames == 0)
            {
                Wait(pacer.TimeToNextFrame);
                continue;
            }

            Raylib.PollInputEvents();
            window.ReportState();
            input.Read(host.Screen.Size.Y);
            for (int i = 0; i < frames; i++)
                host.Advance();

            if (window.IsMinimised)
                continue;
            player.Play(host.Drawing.BuildFrame(), host.Screen.Size);
            Raylib.SwapScreenBuffer();
        }
    }

    // The system may sleep a little longer than it is asked to; the pacer lets a frame begin early instead.
    private static void Wait(double seconds) => Thread.Sleep(Math.Max(0, (int)(seconds * 1000)));
}
