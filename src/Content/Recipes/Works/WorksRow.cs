using Ironwake.Buildables.Buildings;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Shields;

namespace Ironwake.Content.Recipes.Works;

/// <summary>A building without a gun.</summary>
public record WorksRow : BuildingRow<BuildingSettings>
{
    /// <summary>What shows that it is at work.</summary>
    public IReadOnlyList<EmitterRow> Emitters { get; init; } = [];

    /// <summary>Heard by both sides, where it stands, when it begins to work: folder and name.</summary>
    public string? StartSound { get; init; }
}

/// <summary>An air or naval factory.</summary>
public sealed record FactoryRow : WorksRow
{
    /// <summary>Heard when the player opens its menu: folder and name.</summary>
    public required string SelectedSound { get; init; }

    /// <summary>Heard when the player chooses a unit there.</summary>
    public required string UnitSelectedSound { get; init; }
}

/// <summary>A building that gives all its drones at once.</summary>
public sealed record DroneStationRow : WorksRow
{
    public required int NumOfDronesProvided { get; init; }
}

/// <summary>A building that gives drones one by one.</summary>
public sealed record DroneFactoryRow : WorksRow
{
    public required float DronesPerMinute { get; init; }

    public required int MaxDrones { get; init; }
}

/// <summary>A building that earns credits.</summary>
public sealed record CreditGeneratorRow : WorksRow
{
    /// <summary>Paid every ten seconds.</summary>
    public required int CreditsPerTick { get; init; }
}

/// <summary>A building that holds up a shield.</summary>
public sealed record ShieldBuildingRow : WorksRow
{
    public required ShieldRow Shield { get; init; }
}

/// <summary>A booster or a control tower.</summary>
public sealed record BoosterRow : WorksRow
{
    /// <summary>1 is no change.</summary>
    public required float BoostMultiplier { get; init; }

    protected override void Check()
    {
        base.Check();
        RowFaults.RequirePositive(BoostMultiplier, "boostMultiplier");
    }
}

/// <summary>A building that puts up a satellite, which appears just above its picture's middle.</summary>
public sealed record SatelliteLauncherRow : WorksRow
{
    /// <summary>The name of its row among the units.</summary>
    public required string Satellite { get; init; }
}

/// <summary>A silo. Its parts are the "Spinner", and "LeftSiloHalf" and "RightSiloHalf", hinged at their pictures' middles.</summary>
public sealed record NukeLauncherRow : WorksRow
{
    public required float Damage { get; init; }

    /// <summary>Folder and name.</summary>
    public required string ImpactSound { get; init; }
}
