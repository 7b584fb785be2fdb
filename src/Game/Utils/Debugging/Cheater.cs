/*
 * Acts on the two cruisers that Initialise hands over, and on things outside them: game time, the
 * delay of AI tasks, the window's cursor and the HUD. Until Initialise has run, whatever needs a
 * cruiser does nothing, because each access is null-conditional. Pausing works by exchanging the
 * time scale with a remembered speed, which Initialise resets to zero.
 */
using System.Numerics;
using Ironwake.Buildables.BuildProgress;
using Ironwake.Cruisers;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.PlatformAbstractions.Time;
using TaskFactory = Ironwake.AI.Tasks.TaskFactory;

namespace Ironwake.Utils.Debugging;

/// <summary>The cheats of a battle. The battle's god hands the cruisers to one that it finds among its children.</summary>
public sealed class Cheater : CheaterBase
{
    private const float HurriedTaskDelayInS = 0.1f;

    private Cruiser? _playerCruiser;
    private Cruiser? _aiCruiser;
    private float _lastGameSpeed;

    public int DroneBoostNumber { get; init; } = 4;

    public SceneObject? HudCanvas { get; init; }

    public bool IsEnemyGodMode { get; private set; }

    public void Initialise(Cruiser playerCruiser, Cruiser aiCruiser) => (_playerCruiser, _aiCruiser, _lastGameSpeed) = (playerCruiser, aiCruiser, 0);

    public void Win() => _aiCruiser?.TakeDamage(_aiCruiser.MaxHealth, damageSource: null);

    public void Lose() => _playerCruiser?.TakeDamage(_playerCruiser.MaxHealth, damageSource: null);

    public void AddBuilders() => _playerCruiser?.DroneManager.NumOfDrones += DroneBoostNumber;

    /// <summary>
    /// Without a main camera the pointer falls back to zero, so the explosion appears at the
    /// world's origin.
    /// </summary>
    public void ShowNuke() => PrefabFactory.ShowExplosion(ExplosionType.Explosion500, new Vector3(PointerInWorld, 0));

    /// <summary>Doesn't resume a game that something else has paused.</summary>
    public void TogglePause()
    {
        ITime time = TimeIW.Instance;
        // Swaps only if exactly one of the two is zero. At speed 2 with nothing remembered, the
        // game stops and 2 is kept; the next call swaps them back. If both are zero, something
        // else paused the game and nothing changes.
        if (_lastGameSpeed == 0 != (time.TimeScale == 0))
            (_lastGameSpeed, time.TimeScale) = (time.TimeScale, _lastGameSpeed);
    }

    public void ToggleUI() => HudCanvas?.IsActive = !HudCanvas.IsActive;

    public void SetSpeedNormal() => SetSpeed(BuildSpeed.InfinitelySlow, TaskFactory.DEFAULT_DELAY_IN_S);

    public void SetSpeedFast() => SetSpeed(BuildSpeed.Normal, HurriedTaskDelayInS);

    public void SetSpeedVeryFast() => SetSpeed(BuildSpeed.VeryFast, HurriedTaskDelayInS);

    public void ToggleCursor() => GameHost.Current.Window.ShowsCursor ^= true;

    public void ToggleEnemyGodMode()
    {
        IsEnemyGodMode = !IsEnemyGodMode;
        if (IsEnemyGodMode)
            _aiCruiser?.MakeInvincible();
        else
            _aiCruiser?.MakeDamagable();
    }

    /// <summary>Only a cruiser whose calculator has several speeds builds faster.</summary>
    private void SetSpeed(BuildSpeed buildSpeed, float taskDelayInS)
    {
        (_playerCruiser?.BuildProgressCalculator as CompositeCalculator)?.BuildSpeed = buildSpeed;
        (_aiCruiser?.BuildProgressCalculator as CompositeCalculator)?.BuildSpeed = buildSpeed;
        // Static, so it is set even when there are no cruisers.
        TaskFactory.DelayInS = taskDelayInS;
    }
}
