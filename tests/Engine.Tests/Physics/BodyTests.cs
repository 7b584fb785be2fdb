/*
 * Checks how a Body moves its object: flight under gravity, facing along the velocity, and the
 * difference between kinematic and free bodies. Expected values are worked out by hand from steps
 * of 0.02 s.
 */
using System.Numerics;
using Ironwake.Engine.Physics;

namespace Ironwake.Engine.Tests.Physics;

public sealed class BodyTests : PhysicsFixture
{
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void AShellFliesATrueParabola(float speed)
    {
        Body shell = new() { GravityScale = 0.5f, Velocity = new Vector2(12, 20) };
        Place("Shell", new Vector2(-30, 1), shell);
        Host.Clock.TimeScale.Set(TimeScale.Game, speed);

        Advance(60);

        // The flight lasts as many game seconds as speed says, and 0.25 is half the gravity scale
        // of 0.5. At speed 4 this gives x = 18 and y = 81 - 4 * Gravity.
        Vector2 expected = new(-30 + 12 * speed, 1 + 20 * speed - 0.25f * PhysicsWorld.Gravity * speed * speed);
        Assert.Equal(expected.X, shell.Position.X, 0.001f);
        Assert.Equal(expected.Y, shell.Position.Y, 0.001f);
        Assert.Equal(20 - 0.5f * PhysicsWorld.Gravity * speed, shell.Velocity.Y, 0.001f);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(70, true)]
    public void AnArrowAndItsTipFaceTheirWayWhateverCarriesThem(float carriersAngle, bool isCarried)
    {
        Body arrow = new() { IsKinematic = true, FacesVelocity = true, Velocity = new Vector2(0, 50) };
        Transform tip = Place("Arrow", Vector2.Zero, arrow).AddChild("Tip", Vector2.UnitX).Transform;
        SceneObject carrier = Place("Carrier", Vector2.One);
        carrier.Transform.Rotation = new Rotation(carriersAngle);
        arrow.SceneObject.SetParent(isCarried ? carrier : null);

        Step();
        Assert.Equal(90, tip.EulerAngles.Z, 0.001f);
        arrow.Velocity = new Vector2(-50, 0);
        Step();
        Assert.Equal(180, tip.EulerAngles.Z, 0.001f);
        // Two steps of 1 m, up and then left, bring the arrow to (-1, 1), and its tip lies 1 m
        // further left. Taking a parent must therefore not move the arrow.
        Assert.Equal(0, Vector2.Distance(new Vector2(-2, 1), tip.Position2D), 0.001f);
    }

    [Fact]
    public void AWreckTumblesAndAKinematicBodyIgnoresPushes()
    {
        Body plane = new() { IsKinematic = true };
        Place("Plane", Vector2.Zero, plane);
        plane.AddAngularImpulse(1);
        Step();
        Assert.Equal(0, plane.Transform.EulerAngles.Z);

        plane.IsKinematic = false;
        plane.GravityScale = 0;
        plane.Velocity = new Vector2(5, 0);
        // An impulse of 0.5 turns the plane by 0.01 radians in 0.02 s. Had the earlier push been
        // stored, it would be 0.03.
        plane.AddAngularImpulse(0.5f);
        Step();
        Assert.Equal(0.1f, plane.Position.X, 0.0001f);
        Assert.Equal(float.RadiansToDegrees(0.01f), plane.Transform.EulerAngles.Z, 0.0001f);

        // A disabled body keeps its velocity from moving the object, so x stays at 0.1.
        plane.IsEnabled = false;
        Step();
        Assert.Equal(0.1f, plane.Position.X, 0.0001f);
    }
}
