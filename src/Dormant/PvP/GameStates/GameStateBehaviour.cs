using Ironwake.Engine;

namespace Ironwake.PvP.GameStates;

/// <summary>A state of the online game, of which one is active at a time: a new one takes the place of the last.</summary>
public abstract class GameStateBehaviour : SceneComponent
{
    private static GameStateBehaviour? _active;

    /// <summary>It outlives scenes, and stays when another of its kind comes.</summary>
    public virtual bool Persists => false;

    public abstract GameState ActiveState { get; }

    protected override void OnFirstFrame()
    {
        if (_active.Exists() && _active.SceneObject != SceneObject)
        {
            bool staysActive = _active.Persists && _active.ActiveState == ActiveState;
            (staysActive ? this : _active).SceneObject.Destroy();
            if (staysActive)
                return;
        }

        _active = this;
        if (Persists)
            GameHost.Current.Scenes.Keep(SceneObject);
    }
}

/// <summary>Where in an online game the player is.</summary>
public enum GameState
{
    MultiplayScreenScene = 0,
    MatchmakingScreenScene = 1,
    MatchmakingLoadingScene = 2,
    MultiplayBattleScene = 3,
    OnlineArena = 4,
}
