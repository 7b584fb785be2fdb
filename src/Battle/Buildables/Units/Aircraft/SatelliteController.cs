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
