using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Movement.Velocity;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>Chooses an aircraft's frame by its speed: the first at full speed, the last where it stands to turn.</summary>
public sealed class SpriteChooser(IReadOnlyList<Sprite> sprites, IVelocityProvider maxVelocityProvider)
{
    private readonly LinearProportionAssigner _assigner = new(sprites.Count);

    public int SpriteCount => sprites.Count;

    public Sprite SpriteAt(int index) => sprites[Math.Clamp(index, 0, sprites.Count - 1)];

    /// <summary>0 for a picture that is none of the frames.</summary>
    public int IndexOf(Sprite? sprite)
    {
        int index = sprites.Count - 1;
        while (index > 0 && sprites[index] != sprite)
            index--;
        return index;
    }

    public Sprite ChooseSprite(Vector2 velocity) => sprites.Count == 1
        ? sprites[0]
        : SpriteAt(_assigner.Assign(MathF.Min(velocity.Length() / maxVelocityProvider.VelocityInMPerS, 1)));

    public void Reset() => _assigner.Reset();
}
