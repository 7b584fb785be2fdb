using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft;

/// <summary>One bomber, for watching its frames as it turns.</summary>
internal sealed class BombingSpriteChooserTestGod : BombingTestGodBase
{
    public required List<Vector2> PatrolPoints { get; init; }

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        Launch(Find<BomberController>(), PatrolPoints, Direction.Right);
    }
}
