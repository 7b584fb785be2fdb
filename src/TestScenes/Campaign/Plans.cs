using static Ironwake.Data.Static.StaticPrefabKeys.Buildings;

namespace Ironwake.Scenes.Test.Campaign;

/// <summary>The plain ways to play, none of them clever.</summary>
internal static class Plans
{
    private static readonly BuildingKey[] Station = [DroneStation4, DroneStation];
    private static readonly BuildingKey[] Shield = [ShieldGenerator];
    private static readonly BuildingKey[] Gun = [GatlingMortar, MLRS, LasCannon, Artillery];
    private static readonly BuildingKey[] Ultra = [Broadsides, OrbitalLaser, Artillery];
    private static readonly UnitKey[] Ships = [Units.Destroyer, Units.Frigate, Units.AttackBoat];

    public static Plan Idler { get; } = new("Idler", [Hulls.Trident], [], []);

    /// <summary>A bit of everything, and no shield.</summary>
    public static Plan Novice { get; } = new(
        "Novice",
        [Hulls.Trident],
        [[DroneStation], [DroneStation], [Artillery], [DroneStation], [Artillery], [NavalFactory]],
        [Units.Bomber, Units.AttackBoat],
        IsNovice: true);

    public static IReadOnlyList<Plan> Fighters { get; } =
    [
        new(
            "Gunner",
            [Hulls.Trident],
            [Station, Station, Station, Station, Gun, Shield, Gun, Shield, [NavalFactory]],
            Ships,
            ChoosesTargets: true),
        new(
            "Sailor",
            [Hulls.Trident],
            [Station, Station, [NavalFactory], Station, Station, Shield, Gun, Gun],
            Ships),
        new(
            "Flyer",
            [Hulls.Eagle, Hulls.Trident],
            [Station, Station, Station, [AirFactory], Station, Shield, Gun],
            [Units.SteamCopter, Units.Bomber]),
        new(
            "Engineer",
            [Hulls.Megalodon, Hulls.Dozizired, Hulls.Trident],
            [Station, Station, Station, Station, [Ultralisk, .. Station], Shield, [NukeLauncher, .. Ultra], Shield, Ultra, [NavalFactory]],
            Ships),
    ];
}
