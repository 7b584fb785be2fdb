using System.Numerics;
using Ironwake.Movement;
using Ironwake.Movement.Velocity;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>An aircraft that a building launches. It is complete as soon as it is begun.</summary>
public abstract class SatelliteController(AircraftSettings settings) : AircraftController(settings)
{
    public override TargetType TargetType => TargetType.Satellite;

    public override void StartConstruction()
    {
        base.StartConstruction();
        FinishConstruction();
    }
}

/// <summary>Climbs straight up and patrols above the middle of the sea. It is its launcher that lifts the fog.</summary>
public sealed class SpySatelliteController(AircraftSettings settings) : SatelliteController(settings)
{
    protected override IList<PatrolPoint> GetPatrolPoints() =>
        ClimbAndPatrol(AircraftProvider.SpySatellitePatrolPoints(Position, CruisingAltitudeInM));
}

/// <summary>An armed satellite. It rises from its launcher, unfolds its wings and goes to patrol above the enemy cruiser.</summary>
public sealed class DeathstarController(AircraftSettings settings) : SatelliteController(settings)
{
    private const float LEFT_WING_TARGET_ANGLE_IN_DEGREES = 270;
    private const float RIGHT_WING_TARGET_ANGLE_IN_DEGREES = 90;
    private const float WING_ROTATE_SPEED_IN_DEGREES_PER_S = 45;

    public required RotatingController LeftWing { get; init; }

    public required RotatingController RightWing { get; init; }

    /// <summary>True from the moment that its wings begin to open.</summary>
    public bool HasSpreadWings { get; private set; }

    protected override bool FiresWhileDiving => true;

    public override void Initialise(IBattleSelection uiManager)
    {
        base.Initialise(uiManager);
        LeftWing.Initialise(WING_ROTATE_SPEED_IN_DEGREES_PER_S, LEFT_WING_TARGET_ANGLE_IN_DEGREES);
        RightWing.Initialise(WING_ROTATE_SPEED_IN_DEGREES_PER_S, RIGHT_WING_TARGET_ANGLE_IN_DEGREES);
    }

    public void UnfoldWings()
    {
        HasSpreadWings = true;
        LeftWing.StartRotating();
        RightWing.StartRotating();
    }

    protected override IList<PatrolPoint> GetPatrolPoints()
    {
        IReadOnlyList<Vector2> positions = AircraftProvider.DeathstarPatrolPoints(Position, CruisingAltitudeInM);
        return [new PatrolPoint(positions[0], removeOnceReached: true, OnClearingLaunchStation), .. ClimbAndPatrol(positions.Skip(1))];
    }

    /// <summary>It has no front.</summary>
    protected override void OnDirectionChange() { }

    protected override void CleanUp() => LeftWing.ReachedDesiredAngle -= OnWingsUnfolded;

    private void OnClearingLaunchStation()
    {
        StandStill();
        LeftWing.ReachedDesiredAngle += OnWingsUnfolded;
        UnfoldWings();
    }

    private void OnWingsUnfolded(object? sender, EventArgs e)
    {
        LeftWing.ReachedDesiredAngle -= OnWingsUnfolded;
        ActiveMovementController = PatrollingMovementController;
    }
}
