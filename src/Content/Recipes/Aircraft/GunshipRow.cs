namespace Ironwake.Content.Recipes.Aircraft;

/// <summary>An aircraft that stays above enemy ships.</summary>
public sealed record GunshipRow : AircraftRow
{
    /// <summary>How far it sees ships to follow.</summary>
    public required float EnemyFollowRangeInM { get; init; }

    /// <summary>How near to its ship it slows down.</summary>
    public required float EnemyHoverRangeInM { get; init; }
}
