using System.Globalization;
using System.Numerics;
using Ironwake.Data.Settings;
using Ironwake.Engine;

namespace Ironwake.Data.Models;

/// <summary>The player's settings. Volumes go from 0 to 1.</summary>
public sealed class SettingsModel : ISavedModel
{
    public const int DEFAULT_ZOOM_SPEED_LEVEL = 7;
    public const int MIN_ZOOM_SPEED_LEVEL = 2;
    public const int MAX_ZOOM_SPEED_LEVEL = 9;

    public const int DEFAULT_SCROLL_SPEED_LEVEL = 7;
    public const int MIN_SCROLL_SPEED_LEVEL = 2;
    public const int MAX_SCROLL_SPEED_LEVEL = 9;

    private const float DefaultVolume = 0.5f;

    // The versions of this record, which older saved games hold.
    private const int WithMusicVolume = 1;
    private const int OpenToChallengeByDefault = 3;

    private const int SmallestScreenWidth = 640;
    private const int SmallestScreenHeight = 480;

    private int _version = OpenToChallengeByDefault;
    private ScreenDisplayMode? _displayMode;
    private bool _initialisedGraphics;

    public Difficulty AIDifficulty { get; set; } = Difficulty.Hard;

    public int ZoomSpeedLevel { get; set; } = DEFAULT_ZOOM_SPEED_LEVEL;

    public int ScrollSpeedLevel { get; set; } = DEFAULT_SCROLL_SPEED_LEVEL;

    public float MasterVolume { get; set; } = DefaultVolume;

    public float MusicVolume { get; set; } = 1;

    public float EffectVolume { get; set; } = DefaultVolume;

    public float AlertVolume { get; set; } = DefaultVolume;

    public float InterfaceVolume { get; set; } = DefaultVolume;

    public float AmbientVolume { get; set; } = DefaultVolume;

    /// <summary>The name of the chosen locale; without one the game follows the system.</summary>
    public string? Language { get; set; }

    public bool ShowInGameHints { get; set; } = true;

    public bool ShowToolTips { get; set; } = true;

    /// <summary>Whether drones whistle their reports instead of sounding horns.</summary>
    public bool AltDroneSounds { get; set; } = !IsSystemEnglish;

    public bool ShowAds { get; set; }

    /// <summary>Whether everything is built much faster.</summary>
    public bool TurboMode { get; set; }

    /// <summary>Whether cruisers start with four times the drones.</summary>
    public bool RichMode { get; set; }

    /// <summary>Whether opponents may taunt the player.</summary>
    public bool HecklesAllowed { get; set; } = true;

    /// <summary>Whether others may challenge the player through Discord.</summary>
    public bool OpenToChallenge { get; set; } = true;

    public bool VSync { get; set; }

    public bool FullScreen { get; set; } = true;

    /// <summary>How the game is shown; until the player chooses, <see cref="FullScreen"/> decides.</summary>
    public ScreenDisplayMode DisplayMode
    {
        get => _displayMode ?? (FullScreen ? ScreenDisplayMode.BorderlessWindow : ScreenDisplayMode.Windowed);
        set => _displayMode = value;
    }

    /// <summary>In whole pixels.</summary>
    public Vector2 Resolution { get; set => field = Vector2.Truncate(value); }

    private static bool IsSystemEnglish =>
        CultureInfo.CurrentUICulture is var culture
        && (culture.Equals(CultureInfo.InvariantCulture) || culture.TwoLetterISOLanguageName == "en");

    /// <summary>Takes over the size of the screen when the game first runs on it.</summary>
    public void InitialiseGraphicsSettings()
    {
        if (_initialisedGraphics)
            return;

        _initialisedGraphics = true;
        IWindow window = GameHost.Current.Window;
        if (window.DisplaySize.X < SmallestScreenWidth)
        {
            window.Show(WindowMode.Windowed, SmallestScreenWidth, SmallestScreenHeight);
            FullScreen = false;
        }

        if (Resolution.X == 0 || Resolution.Y == 0)
            Resolution = window.DisplaySize;
    }

    public void OnLoaded()
    {
        if (_version == WithMusicVolume && AIDifficulty == Difficulty.Easy)
            AIDifficulty = Difficulty.Normal;

        if (_version < OpenToChallengeByDefault)
            OpenToChallenge = true;

        _version = Math.Max(_version, OpenToChallengeByDefault);
    }
}
