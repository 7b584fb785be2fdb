namespace Ironwake.UI.Cameras.Targets;

/// <summary>The views of a battle that have a name. Here "player" is the left side and "enemy" the right, whoever commands them.</summary>
public interface ICameraTargets
{
    CameraTarget PlayerCruiserTarget { get; }

    CameraTarget PlayerCruiserDeathTarget { get; }

    CameraTarget PlayerCruiserNukedTarget { get; }

    /// <summary>The water before the bow.</summary>
    CameraTarget PlayerNavalFactoryTarget { get; }

    CameraTarget EnemyCruiserTarget { get; }

    CameraTarget EnemyCruiserDeathTarget { get; }

    CameraTarget EnemyCruiserNukedTarget { get; }

    CameraTarget EnemyNavalFactoryTarget { get; }

    CameraTarget MidLeftTarget { get; }

    /// <summary>Both cruisers.</summary>
    CameraTarget OverviewTarget { get; }
}
