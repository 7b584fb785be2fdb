using System.Numerics;

namespace Ironwake.Engine.Physics;

/// <summary>A circle around the object's position. Under an uneven scale it takes the larger one and stays round.</summary>
public sealed class CircleShape : Shape
{
    private float _radius;

    public CircleShape() : this(0.5f) { }

    public CircleShape(float radius) => Radius = radius;

    public float Radius
    {
        get => _radius;
        set
        {
            ArgumentOutOfRangeException.ThrowIfNegative(value);
            _radius = value;
            SetForm([Vector2.Zero], value);
        }
    }
}
