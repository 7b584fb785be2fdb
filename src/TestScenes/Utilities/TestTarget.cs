using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;

namespace Ironwake.Scenes.Test.Utilities;

/// <summary>Something to aim at, detect and hit that is neither a building nor a unit. It is as large as its sprite.</summary>
internal sealed class TestTarget(TargetType targetType, float maxHealth) : Target(maxHealth)
{
    private Vector2 _size;

    public override TargetType TargetType => targetType;

    public override Vector2 Size => _size;

    public override Vector2 Velocity => GetComponent<Body>()?.Velocity ?? Vector2.Zero;

    public void Initialise(Faction faction)
    {
        StaticInitialise();
        Faction = faction;
        _size = SceneObject.GetRequiredComponent<SpriteRenderer>().Bounds.Size;
    }
}
