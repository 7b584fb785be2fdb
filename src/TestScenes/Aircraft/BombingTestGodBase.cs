using Ironwake.Buildables.Buildings.Factories;

namespace Ironwake.Scenes.Test.Aircraft;

/// <summary>Red bombers over an air factory whose construction is never started.</summary>
internal abstract class BombingTestGodBase : TestGodBase
{
    private ITargetFactories _targetFactories = null!;

    public AirFactory Factory => field ??= Find<AirFactory>();

    protected override void Setup(Helper helper)
    {
        helper.InitialiseBuilding(Factory);
        _targetFactories = helper.CreateTargetFactories(Factory.SceneObject);
    }

    protected void Launch(IUnit bomber, IReadOnlyList<Vector2> route, Direction direction) => Begin(
        bomber,
        new BuildableInitialisationArgs(
            Helper,
            Faction.Reds,
            aircraftProvider: Helper.CreateAircraftProvider(bomberPatrolPoints: route),
            targetFactories: _targetFactories,
            parentCruiserDirection: direction));
}
