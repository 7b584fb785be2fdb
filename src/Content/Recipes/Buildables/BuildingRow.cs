using System.Text.Json.Serialization;
using Ironwake.Buildables.Buildings;
using Ironwake.Data.Static;

namespace Ironwake.Content.Recipes.Buildables;

/// <summary>What the rows of all buildings say. A building stands on its slot with its foot.</summary>
public abstract record BuildingRow : BuildableRow
{
    protected BuildingRow() => DeathSound = "Deaths/building";

    /// <summary>Heard when the player places it: folder and name.</summary>
    public string PlacementSound { get; init; } = "Placement/light";

    /// <summary>What it goes up in when it is shot to pieces; it is scaled to the building.</summary>
    public ExplosionType DeathExplosion { get; init; } = ExplosionType.BombExplosion;

    [JsonIgnore]
    public abstract override BuildingSettings CommonSettings { get; }
}

/// <summary>The row of a family of buildings, or the base of one that says more.</summary>
public record BuildingRow<TSettings> : BuildingRow where TSettings : BuildingSettings
{
    public required TSettings Settings { get; init; }

    [JsonIgnore]
    public override BuildingSettings CommonSettings => Settings;
}
