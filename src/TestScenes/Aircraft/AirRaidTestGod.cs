using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft;

/// <summary>A blue aircraft between two real cruisers, on the routes of a battle.</summary>
internal sealed class AirRaidTestGod : TestGodBase
{
    private BuildableInitialisationArgs _reds = null!;

    public required Cruiser LeftCruiser { get; init; }

    public required Cruiser RightCruiser { get; init; }

    public required AircraftController Aircraft { get; init; }

    /// <summary>Begins the aircraft's next life, above the red cruiser and for it.</summary>
    public void RebuildForReds()
    {
        Aircraft.RemoveFromScene();
        Aircraft.Position = RightCruiser.Position + new Vector2(0, 6);
        Begin(Aircraft, _reds);
    }

    protected override void Setup(Helper helper)
    {
        (BuildableInitialisationArgs blues, _reds) = helper.SetupCruisers(LeftCruiser, RightCruiser);
        Begin(Aircraft, blues);
    }
}
