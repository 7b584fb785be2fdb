using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft;

/// <summary>Aircraft side by side and held in their places, for the eyes.</summary>
internal sealed class AirShowTestGod : TestGodBase
{
    protected override void Setup(Helper helper)
    {
        foreach (AircraftController aircraft in All<AircraftController>())
        {
            Begin(aircraft, Left).CompletedBuildable += (_, _) => aircraft.IsEnabled = false;
            aircraft.IsEnabled = aircraft.BuildableState != BuildableState.Completed;
        }
    }
}
