using Ironwake.Engine.Interface.Driving;
using Ironwake.Engine.Localisation;
using Ironwake.Scenes.Test.Running;

namespace Ironwake.Scenes.Test.Screens.Gallery;

/// <summary>
/// Opens a screen in windows of three shapes and in German, and fails it for any fault that the lint finds and for any warning.
/// </summary>
internal static class GalleryChecker
{
    private const float LongestOpeningInS = 90;
    private const float SettlingTimeInS = 1;

    private static readonly (string Name, Vector2 Size, string Language)[] Windows =
    [
        ("16:9", new Vector2(1280, 720), "en"),
        ("4:3", new Vector2(1024, 768), "en"),
        ("21:9", new Vector2(1680, 720), "en"),
        ("16:9 in German", new Vector2(1280, 720), "de"),
    ];

    /// <returns>What is wrong, if anything is.</returns>
    public static string? Check(GalleryScene screen)
    {
        foreach ((string name, Vector2 size, string language) in Windows)
        {
            string[] faults = [.. FindFaults(screen, size, language).Where(fault => !screen.Excused.Any(fault.Contains)).Distinct()];
            if (faults.Length > 0)
                return $"at {name}: {string.Join('\n', faults)}";
        }

        return null;
    }

    private static List<string> FindFaults(GalleryScene screen, Vector2 size, string language)
    {
        List<string> faults = [];
        Log.Written += OnLogged;
        using (new WindowlessRun(Open, size))
            faults.AddRange(Look(screen, GameHost.Current));
        Log.Written -= OnLogged;
        return faults;

        void Open()
        {
            TextCatalogue texts = GameHost.Current.Texts;
            texts.Select(texts.Locales.Single(locale => locale.Code == language));
            SceneOpener.Open(screen, isWatched: true);
        }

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
