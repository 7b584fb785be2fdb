namespace Ironwake.Scenes.Test.Aircraft;

/// <summary>Two bombers that come at their target from opposite sides.</summary>
internal sealed class BombingTestsGod : BombingTestGodBase
{
    public required IUnit BomberToLeft { get; init; }

    public required IUnit BomberToRight { get; init; }

    public required List<Vector2> LeftPatrolPoints { get; init; }

    public required List<Vector2> RightPatrolPoints { get; init; }

    /// <summary>Whose bombs have struck, in their order.</summary>
    public List<ITarget?> Hits { get; } = [];

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        Factory.Damaged += (_, e) => Hits.Add(e.DamageSource);
        Launch(BomberToLeft, LeftPatrolPoints, Direction.Right);
        Launch(BomberToRight, RightPatrolPoints, Direction.Left);
    }
}
