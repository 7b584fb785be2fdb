using System.Text.Json.Serialization;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Aircraft;

/// <summary>An aircraft or a satellite. If it has frames, its picture is the last of their folder: that of full speed.</summary>
public record AircraftRow : UnitRow<AircraftSettings>
{
    /// <summary>How far each frame has turned towards the viewer, from full speed to standing; none without frames.</summary>
    public IReadOnlyList<float> TurnsInDegrees { get; init; } = [];

    public required AircraftTrailRow Trail { get; init; }

    [JsonIgnore]
    public override string DeathSound => "Deaths/aircraft";

    internal IReadOnlyList<Sprite> Frames => field ??=
        [.. Enumerable.Range(0, TurnsInDegrees.Count).Reverse().Select(frame => Pictures.Find(NameOf(frame)))];

    protected override void Check()
    {
        base.Check();
        RowFaults.RequirePositive(Settings.MaxVelocityInMPerS, "settings.maxVelocityInMPerS");
        RowFaults.Require(
            TurnsInDegrees.Count == 0 || Picture == NameOf(TurnsInDegrees.Count - 1),
            "turnsInDegrees",
            "must have one for each frame from 0 to the picture");
    }

    private string NameOf(int frame) => $"{Picture[..(Picture.LastIndexOf('/') + 1)]}{frame}";
}

/// <summary>The vapour behind an aircraft.</summary>
public sealed record AircraftTrailRow(float XInM, float YInM, float TimeInS, float WidthInM)
{
    public Colour Colour { get; init; } = Colour.FromHex("#fff0dc58");
}
