namespace Ironwake.Projectiles.FlightPoints;

/// <summary>How far, to each side, the points of an inaccurate route may lie from where they should.</summary>
public sealed record FlightPointStats(
    float AscendPointRadiusVariationM, float DescendPointRadiusVariationM, float TargetPointXRadiusVariationM);
