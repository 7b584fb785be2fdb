namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>What a designer sets for every aircraft and satellite.</summary>
public record AircraftSettings : UnitSettings
{
    /// <summary>The height in the world at which it patrols, in metres.</summary>
    public required float CruisingAltitudeInM { get; init; }

    /// <summary>How long its wreck lies on the seabed before it can be built again.</summary>
    public float SeabedParkTimeInS { get; init; } = 10;

    /// <summary>The frames of its sheet by their places, from full speed to standing; none to keep their order.</summary>
    public IReadOnlyList<int> SpriteOrderOverride { get; init; } = [];
}
