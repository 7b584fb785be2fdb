using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.PostBattleScreen;
using Ironwake.UI.Sound;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes;

/// <summary>The god of the scene that follows a battle and shows what was destroyed in it.</summary>
public abstract class ReckoningSceneGod : PassingSceneGod
{
    public required DestructionScreen Screen { get; init; }

    /// <summary>Pays the battle's reward, and presents it.</summary>
    protected abstract void PopulateScreen();

    protected override void OnEnabled() => GameHost.Current.QuitRequested += SaveOnQuit;

    protected override void OnDisabled() => GameHost.Current.QuitRequested -= SaveOnQuit;

    protected sealed override void Begin()
    {
        LandingSceneGod.MusicPlayer?.PlayVictoryMusic().Forget("The music of the reckoning");
        PrefabFactory.ClearPool();
        Screen.Initialise(InterfaceSounds.Of(this), Done);
        PopulateScreen();
    }

    private static void SaveOnQuit(QuitRequest request)
    {
        Log.Information($"Lifetime destruction score: {Game.LifetimeDestructionScore}");
        DataProvider.SaveGame();
    }
}
