using System.Diagnostics;
using Ironwake.Content;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Scenes;

namespace Ironwake.Desktop;

/// <summary>Makes a new host the game's, and runs it in a window.</summary>
internal static class GameRunner
{
    /// <summary>Gives the host the game's layers, content and saved game. It needs no window.</summary>
    public static void Prepare(GameHost host, string? saveSuffix = null)
    {
        GameContent.Load(host);
        DataProvider.Initialise(saveSuffix);
    }

    /// <summary>Returns when the game has quit.</summary>
    /// <param name="begin">Runs when window and sound are there, before the first frame.</param>
    public static void PlayInWindow(GameHost host, int width, int height, Action begin)
    {
        LinuxMemory.ReturnLargeBlocksAtOnce();
        using GameWindow window = new(host, width, height);
        using SoundDevice sound = new(host.Sound.Mixer);
        if (host.Sound.Mixer.IsHeard)
            SoundContent.PrepareEffects(host.Assets);
        DrawListPlayer player = new(window.Graphics);
        host.Assets.Register<IShaderVariantCollection>(LaunchBootstrapRunner.ShaderCollectionAddress, () => new CompiledShaders());
        using QuitSignals signals = new(host);
        host.TakeMainThread();
        begin();
        Loop(host, window, player);
    }

    private static void Loop(GameHost host, GameWindow window, DrawListPlayer player)
    {
        FramePacer pacer = new();
        long before = Stopwatch.GetTimestamp();
        window.Held = PlayOn;
        while (!host.HasQuit)
        {
            window.ReportEvents();
            PlayOn();
        }

        // Plays as many frames as have become due, and shows the last one.
        void PlayOn()
        {
            long now = Stopwatch.GetTimestamp();
            int frames = pacer.Take(Stopwatch.GetElapsedTime(before, now).TotalSeconds, out double lost);
            before = now;
            host.Clock.SkipRealTime(lost);
            if (frames == 0)
            {
                Wait(pacer.TimeToNextFrame);
                return;
            }

            host.Input.SpreadDragOver(frames);
            for (int i = 0; i < frames; i++)
                host.Advance();

            if (window.IsMinimised)
                return;
            player.Play(host.Drawing.BuildFrame(), host.Screen.Size);
            window.ShowPicture();
        }
    }

    // The system may sleep a little longer than it is asked to; the pacer lets a frame begin early instead.
    private static void Wait(double seconds) => Thread.Sleep(Math.Max(0, (int)(seconds * 1000)));
}

/// <summary>The window's shaders, which are compiled before the first frame.</summary>
internal sealed class CompiledShaders : IShaderVariantCollection
{
    public void WarmUp() { }
}
