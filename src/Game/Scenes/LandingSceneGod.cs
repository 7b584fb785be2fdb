using Ironwake.Engine;
using Ironwake.UI.Music;

namespace Ironwake.Scenes;

/// <summary>Starts the game, and stays for the whole run with what all scenes share.</summary>
// PENDING(issue 16): the start-up and the message box.
public sealed class LandingSceneGod : SceneComponent
{
    /// <summary>Nothing where the game was started with another scene.</summary>
    public static LandingSceneGod? Instance { get => field.Exists() ? field : null; private set; }

    /// <summary>Plays all music outside battles.</summary>
    public static MusicPlayer? MusicPlayer => null;

    /// <summary>The level of a coin battle that was started from a chosen level; -2 while that is fought, else -1.</summary>
    public int CoinBattleLevelNum { get; set; } = -1;

    public void TeardownTransitionSpinner() { }

    protected override void OnCreated() => Instance ??= this;
}
