using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Aircraft;

/// <summary>An aircraft or a satellite. If it has frames, its picture is the last of their folder: that of full speed.</summary>
public record AircraftRow : UnitRow<AircraftSettings>
{
    /// <summary>How far each frame has turned towards the viewer, from full speed to standing; none without frames.</summary>
    public IReadOnlyList<float> TurnsInDegrees { get; init; } = [];

    public required AircraftTrailRow Trail { get; init; }

    /// <summary>What is seen where its kamikaze dive ends.</summary>
    public ExplosionType KamikazeExplosion { get; init; } = ExplosionType.Explosion150;

    internal IReadOnlyList<Sprite> Frames => field ??= TurnsInDegrees.Count == 0
        ? []
        : [.. GameHost.Current.Assets.Load<IReadOnlyList<Sprite>>(SpriteContent.AddressOf(Picture[..Picture.LastIndexOf('/')])).Reverse()];

    protected override void Check()
    {
        base.Check();
        RowFaults.RequirePositive(Settings.MaxVelocityInMPerS, "settings.maxVelocityInMPerS");
        RowFaults.Require(Frames.Count == TurnsInDegrees.Count, "turnsInDegrees", $"must have one for each of the {Frames.Count} frames");
    }
}

/// <summary>The vapour behind an aircraft.</summary>
public sealed record AircraftTrailRow(float XInM, float YInM, float TimeInS, float WidthInM)
{
    public Colour Colour { get; init; } = Colour.FromHex("#fff0dc58");
}
