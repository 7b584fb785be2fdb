using System.Text.Json.Nodes;
using Ironwake.Content.Recipes.Projectiles;
using Ironwake.Data.Static;
using Ironwake.Projectiles;

namespace Ironwake.Content.Recipes.Aircraft;

/// <summary>An aircraft that drops bombs.</summary>
public sealed record BomberRow : AircraftRow
{
    public required ProjectileType BombType { get; init; }

    /// <summary>The damage, and whatever else differs from the "stats" in the bomb's own row.</summary>
    public required JsonObject Bomb { get; init; }

    internal ProjectileStats BombStats => field ??= ProjectileContent.FindStats(BombType, Bomb);

    protected override void Check()
    {
        base.Check();
        RowFaults.RequirePositive(BombStats.Damage, "bomb.damage");
        RowFaults.RequirePositive(BombStats.GravityScale, "bomb.gravityScale");
    }
}
