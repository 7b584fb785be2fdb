using System.Text.Json.Serialization;
using Ironwake.Buildables.Buildings;

namespace Ironwake.Content.Recipes.Buildables;

/// <summary>What the rows of all buildings say. A building stands on its slot with its foot.</summary>
public abstract record BuildingRow : BuildableRow
{
    public required BuildingSettings Settings { get; init; }

    /// <summary>Heard when the player places it: folder and name.</summary>
    public string PlacementSound { get; init; } = "Placement/light";

    [JsonIgnore]
    public override string DeathSound => "Deaths/building";

    [JsonIgnore]
    public override BuildingSettings CommonSettings => Settings;
}
