using System.Numerics;
using Ironwake.Movement.Velocity;
using Ironwake.Utils;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>An unarmed target drone for trying weapons out. Whoever places it says what it counts as and where it flies.</summary>
public sealed class TestAircraftController(AircraftSettings settings) : AircraftController(settings)
{
    private TargetType _targetType = TargetType.Aircraft;
    private TargetValue _targetValue;

    public override TargetType TargetType => _targetType;

    public override TargetValue TargetValue => _targetValue;

    /// <summary>Its route, to be set before it is complete. Without one it flies a bomber's.</summary>
    public IReadOnlyList<Vector2> PatrolPoints
    {
        get;
        set => field = [.. value];
    } = [];

    /// <summary>Keeps it where it was built.</summary>
    public bool UseDummyMovementController
    {
        get;
        set
        {
            field = value;
            if (value)
                PatrolPoints = [Vector2.Zero, Vector2.One];
        }
    }

    protected override PrefabKeyName Sheet => PrefabKeyName.Unit_Fighter;

    public void SetTargetType(TargetType targetType)
    {
        _targetType = targetType;
        JoinTargetGroups();
    }

    public void SetTargetValue(TargetValue targetValue) => _targetValue = targetValue;

    /// <summary>Damages or repairs it to a share of its full health.</summary>
    public void SetHealth(float healthProportion)
    {
        float gain = healthProportion * MaxHealth - Health;
        if (gain > 0)
            TryRestoreHealthFraction(gain / MaxHealth);
        else
            TakeDamage(-gain, damageSource: null);
    }

    protected override IList<PatrolPoint> GetPatrolPoints() =>
        Helper.ConvertVectorsToPatrolPoints(PatrolPoints.Count > 0 ? PatrolPoints : AircraftProvider.BomberPatrolPoints(CruisingAltitudeInM));

    protected override void TakeOff()
    {
        base.TakeOff();
        if (UseDummyMovementController)
            StandStill();
    }
}
