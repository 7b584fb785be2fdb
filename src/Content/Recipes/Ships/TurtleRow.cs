using Ironwake.Content.Recipes.Shields;

namespace Ironwake.Content.Recipes.Ships;

/// <summary>A ship with a shield.</summary>
public sealed record TurtleRow : ShipRow
{
    public required ShieldRow Shield { get; init; }
}
