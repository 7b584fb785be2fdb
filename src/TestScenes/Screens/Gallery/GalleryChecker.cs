using Ironwake.Engine.Interface.Driving;
using Ironwake.Scenes.Test.Running;

namespace Ironwake.Scenes.Test.Screens.Gallery;

/// <summary>Opens a screen in windows of three shapes, and fails it for any fault that the lint finds and for any warning.</summary>
internal static class GalleryChecker
{
    private const float LongestOpeningInS = 90;
    private const float SettlingTimeInS = 1;

    private static readonly (string Name, Vector2 Size)[] Windows =
        [("16:9", new Vector2(1280, 720)), ("4:3", new Vector2(1024, 768)), ("21:9", new Vector2(1680, 720))];

    /// <returns>What is wrong, if anything is.</returns>
    public static string? Check(GalleryScene screen)
    {
        foreach ((string name, Vector2 size) in Windows)
        {
            string[] faults = [.. FindFaults(screen, size).Where(fault => !screen.Excused.Any(fault.Contains)).Distinct()];
            if (faults.Length > 0)
                return $"at {name}: {string.Join('\n', faults)}";
        }

        return null;
    }

    private static List<string> FindFaults(GalleryScene screen, Vector2 size)
    {
        List<string> faults = [];
        Log.Written += OnLogged;
        using (new WindowlessRun(screen, size))
            faults.AddRange(Look(screen, GameHost.Current));
        Log.Written -= OnLogged;
        return faults;

        void OnLogged(LogLine line)
        {
            if (line.Level >= LogLevel.Warning)
                faults.Add(line.Text);
        }
    }

    private static List<string> Look(GalleryScene screen, GameHost host)
    {
        try
        {
            ScreenDriver player = new(host);
            player.WaitUntil(() => screen.Opening.IsCompleted, "the screen is open", LongestOpeningInS);
            player.Wait(SettlingTimeInS);
            host.Drawing.BuildFrame();
            return ScreenLint.FindFaults(host);
        }
        catch (InvalidOperationException exception)
        {
            return [exception.Message];
        }
    }
}
