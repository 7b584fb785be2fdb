namespace Ironwake.Scenes.Test.Aircraft.Fighters;

/// <summary>A fighter that flies round an octagon with its nose ahead.</summary>
internal sealed class PatrollingFighterTestGod : FighterTestGodBase
{
    private static readonly Vector2[] Octagon =
        [new(-2, 5), new(2, 5), new(5, 2), new(5, -2), new(2, -5), new(-2, -5), new(-5, -2), new(-5, 2)];

    /// <summary>Keeps the octagon out of the sea.</summary>
    public required Vector2 Centre { get; init; }

    protected override void Setup(Helper helper) =>
        SetupHunt(Fighter, helper.CreateAircraftProvider(fighterPatrolPoints: [.. Octagon.Select(point => Centre + point)]));
}
