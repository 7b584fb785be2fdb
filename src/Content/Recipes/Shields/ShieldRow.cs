using System.Text.Json.Serialization;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Effects.Shields;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Shields;

/// <summary>A shield in the row of its carrier: a circle, or the piece of one between two angles.</summary>
public sealed record ShieldRow : IJsonOnDeserialized
{
    public required ShieldSettings Settings { get; init; }

    /// <summary>The middle of the circle, from the carrier's foot.</summary>
    public float XInM { get; init; }

    public float YInM { get; init; }

    /// <summary>0 is ahead and 90 is up.</summary>
    public float FromDegrees { get; init; } = -180;

    public float ToDegrees { get; init; } = 180;

    public required Colour Colour { get; init; }

    public bool HasHealthBar { get; init; } = true;

    /// <summary>How high over the middle the health bar lies, for a shield that reaches out of the view. Others have it on top.</summary>
    public float? HealthBarYInM { get; init; }

    internal ShieldMesh Mesh => field ??= new ShieldMesh(
        new ShieldArc(Settings.RadiusInM, float.DegreesToRadians(FromDegrees), float.DegreesToRadians(ToDegrees)));

    void IJsonOnDeserialized.OnDeserialized()
    {
        RowFaults.RequirePositive(Settings.MaxHealth, "shield.settings.maxHealth");
        RowFaults.RequirePositive(Settings.RadiusInM, "shield.settings.radiusInM");
        RowFaults.Require(ToDegrees > FromDegrees, "shield.toDegrees", "must be above \"fromDegrees\"");
    }
}
