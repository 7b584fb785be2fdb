using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft;

/// <summary>All aircraft are destroyed in flight, in the same frame.</summary>
internal sealed class AircraftDeathTestGod : TestGodBase
{
    private const float FlightTimeInS = 1;

    public void DestroyAircraft() => All<AircraftController>().ForEach(aircraft => aircraft.Destroy());

    protected override void Setup(Helper helper)
    {
        foreach (AircraftController aircraft in All<AircraftController>())
            Begin(aircraft);

        helper.Deferrer!.Defer(DestroyAircraft, FlightTimeInS);
    }
}
