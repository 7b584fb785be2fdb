using System.Numerics;

namespace Ironwake.Engine.Tests;

public sealed class TransformTests
{
    [Theory]
    [InlineData(false, 30, false, 20, false, 50)]
    [InlineData(true, 30, false, 20, true, 50)]
    [InlineData(false, 30, true, 20, true, -10)]
    [InlineData(true, 30, true, 20, false, -10)]
    public void AChildTurnsWithItsParent(
        bool parentMirrored, float parentAngle, bool childMirrored, float childAngle, bool mirrored, float angle)
    {
        SceneObject parent = new("Parent");
        SceneObject child = parent.AddChild("Child", new Vector2(2, 1));
        parent.Transform.LocalRotation = new Rotation(parentAngle, parentMirrored);
        child.Transform.LocalRotation = new Rotation(childAngle, childMirrored);

        Assert.Equal(new Rotation(angle, mirrored), child.Transform.Rotation);
        // The axes must be those of the matrix that draws the child.
        AssertNear(child.Transform.Right, Vector2.TransformNormal(Vector2.UnitX, child.Transform.LocalToWorld));
        AssertNear(child.Transform.Up, Vector2.TransformNormal(Vector2.UnitY, child.Transform.LocalToWorld));
    }

    [Fact]
    public void AMirroredCruiserHasItsSlotsOnTheOtherSide()
    {
        SceneObject cruiser = new("Cruiser");
        SceneObject slot = cruiser.AddChild("Slot", new Vector2(3, 1));
        cruiser.Transform.Position = new Vector3(35, 0, 0);
        cruiser.Transform.Rotation = new Rotation(0, true);

        AssertNear(new Vector2(32, 1), slot.Transform.Position2D);
        Assert.Equal(new Vector3(0, 180, 0), slot.Transform.EulerAngles);

        slot.Transform.Position = new Vector3(30, 2, 0);
        AssertNear(new Vector2(5, 2), new Vector2(slot.Transform.LocalPosition.X, slot.Transform.LocalPosition.Y));
    }

    [Fact]
    public void APoseIsRightWhateverWasMovedRehungOrReadBefore()
    {
        Random random = new(1);
        SceneObject[] things = [.. Enumerable.Range(0, 8).Select(_ => new SceneObject("Thing"))];
        for (int i = 0; i < 2000; i++)
        {
            int changed = random.Next(things.Length);
            if (changed > 0 && random.Next(3) == 0)
                things[changed].SetParent(things[random.Next(changed)], keepWorldPose: false);
            else
                things[changed].Transform.LocalPosition = new Vector3(random.Next(100), 0, 0);

            SceneObject read = things[random.Next(things.Length)];
            float x = 0;
            for (SceneObject? at = read; at is not null; at = at.Parent)
                x += at.Transform.LocalPosition.X;
            Assert.Equal(x, read.Transform.Position.X);
        }
    }

    [Fact]
    public void MovingToAnotherParentCanKeepTheWorldPose()
    {
        SceneObject first = new("First");
        SceneObject second = new("Second");
        SceneObject child = first.AddChild("Child", new Vector2(1, 0));
        first.Transform.LocalRotation = new Rotation(90);
        second.Transform.LocalRotation = new Rotation(20, true);
        second.Transform.LocalScale = new Vector3(2, 2, 1);
        Vector2 before = child.Transform.Position2D;

        child.SetParent(second);

        AssertNear(before, child.Transform.Position2D);
        Assert.Equal(90, child.Transform.EulerAngles.Z, 0.001);
        Assert.False(child.Transform.IsMirrored);
        AssertNear(Vector2.One, child.Transform.Scale);
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.0001f, $"Expected {expected}, got {actual}.");
}
