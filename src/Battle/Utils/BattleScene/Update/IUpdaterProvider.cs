namespace Ironwake.Utils.BattleScene.Update;

/// <summary>The ticks of a battle.</summary>
public interface IUpdaterProvider
{
    /// <summary>Each frame, also while the game is paused.</summary>
    IUpdater PerFrameUpdater { get; }

    /// <summary>Each physics step.</summary>
    IUpdater PhysicsUpdater { get; }

    /// <summary>Each frame once the battle is fully set up.</summary>
    ISwitchableUpdater SwitchableUpdater { get; }

    /// <summary>About ten times a second of game time.</summary>
    IUpdater SlowUpdater { get; }

    /// <summary>About five times a second of game time.</summary>
    IUpdater VerySlowUpdater { get; }

    /// <summary>The tick on which turret barrels aim and fire.</summary>
    IUpdater BarrelControllerUpdater { get; }
}
