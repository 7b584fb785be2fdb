using System.Text.Json.Serialization;
using Ironwake.Buildables.Buildings;

namespace Ironwake.Content.Recipes.Buildables;

/// <summary>What the rows of all buildings say. A building stands on its slot with its foot.</summary>
public abstract record BuildingRow : BuildableRow
{
    /// <summary>Heard when the player places it: folder and name.</summary>
    public string PlacementSound { get; init; } = "Placement/light";

    [JsonIgnore]
    public override string DeathSound => "Deaths/building";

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
