namespace Ironwake.Utils.BattleScene;

/// <summary>Everything that can decide a fight and differs between a lone battle and an online one.</summary>
public sealed record BattleRules
{
    public static readonly BattleRules Lone = new();

    public static readonly BattleRules Online = new()
    {
        AllowsCheatSettings = false,
        SlotClearingTimeInS = 0,
        PiercesSurvivors = true,
        RocketExposureInS = 15,
        SmartMissileAngle = 90,
        ShipRangeLeewayInM = 0.2f,
        ShipsKeepDistance = false,
        BombersAimAtMarks = false,
        SectorShieldsCoverCircle = true,
        ShipShieldsTakeBoosts = true,
        VariantsChangeSpeed = false,
        VariantsChangeFactoryCrew = false,
        FactoriesPassOnVariant = false,
        QuickBuildHalvesDrones = false,
    };

    /// <summary>Whether the settings for more drones and faster building count.</summary>
    public bool AllowsCheatSettings { get; init; } = true;

    /// <summary>For so long the wreck of a lost building keeps its slot.</summary>
    public float SlotClearingTimeInS { get; init; } = 1;

    /// <summary>Whether a piercing shot flies on through what is immune to it or survives it, as long as it has damage left.</summary>
    public bool PiercesSurvivors { get; init; }

    /// <summary>For so long after its launch a rocket can be shot down; none for all its flight.</summary>
    public float? RocketExposureInS { get; init; }

    /// <summary>The angle at which all smart missiles leave, in degrees; none leaves it to the weapon.</summary>
    public float? SmartMissileAngle { get; init; }

    /// <summary>A ship stops so much before its target is in range.</summary>
    public float ShipRangeLeewayInM { get; init; } = 0.01f;

    /// <summary>Whether ships that are meant to stay away from the enemy cruiser do so.</summary>
    public bool ShipsKeepDistance { get; init; } = true;

    /// <summary>Whether bombers aim at a target's marked places rather than at its middle.</summary>
    public bool BombersAimAtMarks { get; init; } = true;

    /// <summary>Whether a sector shield makes all buildings around it immune, as a round one does, or only those behind it.</summary>
    public bool SectorShieldsCoverCircle { get; init; }

    /// <summary>Whether a hull that recharges shields faster does so for those of its ships.</summary>
    public bool ShipShieldsTakeBoosts { get; init; }

    public bool VariantsChangeSpeed { get; init; } = true;

    /// <summary>Whether a factory needs as many drones as the variant of its unit, or as the plain unit.</summary>
    public bool VariantsChangeFactoryCrew { get; init; } = true;

    /// <summary>Whether a unit without a variant of its own takes after its factory.</summary>
    public bool FactoriesPassOnVariant { get; init; } = true;

    /// <summary>Whether a quickly built drone station gives half the drones, whatever its numbers say.</summary>
    public bool QuickBuildHalvesDrones { get; init; } = true;
}
