using System.Numerics;

namespace Ironwake.Engine.Physics;

/// <summary>
/// Moves its object in every physics step, and with it all shapes below that have no nearer body. Shapes of one
/// body make no contact with each other. Disabled, it stays where it is. Metres, seconds, degrees; the mass is 1.
/// </summary>
public sealed class Body : SceneComponent
{
    /// <summary>A kinematic body moves by its velocity alone: gravity doesn't change it, and no push turns it.</summary>
    public bool IsKinematic { get; set; }

    public Vector2 Velocity { get; set; }

    /// <summary>How fast the body turns, in degrees a second; positive is anticlockwise.</summary>
    public float AngularVelocity { get; set; }

    /// <summary>The part of <see cref="PhysicsWorld.Gravity"/> that pulls the body down.</summary>
    public float GravityScale { get; set; } = 1;

    /// <summary>Whether each step turns the object's x axis along the velocity, as an arrow flies.</summary>
    public bool FacesVelocity { get; set; }

    /// <summary>The position of the object. Setting it jumps there: nothing between is touched.</summary>
    public Vector2 Position
    {
        get => Transform.Position2D;
        set => Transform.Position2D = value;
    }

    /// <summary>The way that the body went in the last step.</summary>
    internal Vector2 Way { get; private set; }

    internal int Slot { get; set; }

    /// <summary>Changes how fast a body turns that isn't kinematic, by so many radians a second.</summary>
    public void AddAngularImpulse(float impulse)
    {
        if (!IsKinematic)
            AngularVelocity += float.RadiansToDegrees(impulse);
    }

    internal override void OnAttached() => SceneObject.Body = this;

    protected internal override void OnEnabled() => GameHost.Current.Physics.Add(this);

    protected internal override void OnDisabled()
    {
        Way = Vector2.Zero;
        GameHost.Current.Physics.Remove(this);
    }

    internal void Move(float deltaTime)
    {
        if (FacesVelocity && Velocity != Vector2.Zero)
            Transform.Right = Velocity;

        Vector2 way = Velocity * deltaTime;
        if (!IsKinematic && GravityScale != 0)
        {
            // Half of the gained speed counts for this step, which makes the flight a true parabola.
            Vector2 gain = new(0, -PhysicsWorld.Gravity * GravityScale * deltaTime);
            way += gain * (deltaTime / 2);
            Velocity += gain;
        }

        if (way != Vector2.Zero)
            Transform.Shift(way);
        Way = way;

        if (AngularVelocity != 0)
            Transform.Rotate((Transform.IsMirrored ? -AngularVelocity : AngularVelocity) * deltaTime);
    }
}
