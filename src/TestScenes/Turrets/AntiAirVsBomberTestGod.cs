/*
 * Starts a red turret, then a bomber whose target factories are made from that turret.
 */
namespace Ironwake.Scenes.Test.Turrets;

/// <summary>A bomber bombs the turret that shoots at it.</summary>
internal sealed class AntiAirVsBomberTestGod : TestGodBase
{
    public required IBuilding AntiAirTurret { get; init; }
    public required IUnit Bomber { get; init; }
    public required IReadOnlyList<Vector2> BomberPatrolPoints { get; init; }

    protected override void Setup(Helper helper)
    {
        Begin(AntiAirTurret, Faction.Reds);
        // Begin with a faction takes neither a route nor target factories, so the helper
        // initialises the bomber directly and construction is started by hand.
        helper.InitialiseUnit(
            Bomber,
            aircraftProvider: helper.CreateAircraftProvider(BomberPatrolPoints),
            targetFactories: helper.CreateTargetFactories(AntiAirTurret.StageObject));
        Bomber.StartConstruction();
    }
}
