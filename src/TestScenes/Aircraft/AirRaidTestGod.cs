using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft;

/// <summary>Blue aircraft between two real cruisers, on the routes of a battle.</summary>
internal sealed class AirRaidTestGod : TestGodBase
{
    private BuildableInitialisationArgs _blues = null!;
    private BuildableInitialisationArgs _reds = null!;

    public required Cruiser LeftCruiser { get; init; }

    public required Cruiser RightCruiser { get; init; }

    public AircraftController Aircraft => field ??= Find<AircraftController>();

    /// <summary>Begins the first aircraft's next life, above the red cruiser and for it.</summary>
    public void RebuildForReds()
    {
        Aircraft.RemoveFromScene();
        Aircraft.Position = RightCruiser.Position + new Vector2(0, 6);
        Begin(Aircraft, _reds);
    }

    protected override void Setup(Helper helper)
    {
        (_blues, _reds) = helper.SetupCruisers(LeftCruiser, RightCruiser);
        foreach (AircraftController aircraft in All<AircraftController>())
            Begin(aircraft, _blues);
    }
}
