using System.Numerics;
using Ironwake.Engine.Drawing;

namespace Ironwake.Engine.Tests.Drawing;

public sealed class RendererTests : HostFixture
{
    private readonly DrawList _list = new();

    [Theory]
    [InlineData(FillOrigin.Left, 0, 0, 1, 4)]
    [InlineData(FillOrigin.Bottom, 0, 0, 2, 2)]
    public void AHalfBuiltBuildingShowsHalfOfItsPicture(FillOrigin origin, float left, float bottom, float right, float top)
    {
        FillImage image = new(new Plate(new Vector2(2, 4))) { Origin = origin, FillAmount = 0.5f };
        new SceneObject("Building").AddComponent(image);

        Rect shown = Draw(image);

        Assert.Equal(Rect.FromCorners(new Vector2(left, bottom), new Vector2(right, top)), shown);
        // The picture must be cut, not squeezed: its upper edge is at texture height 0.
        Vertex corner = _list.Vertices[0];
        Assert.Equal(new Vector2(left / 2, 1 - bottom / 4), corner.TexturePosition);
    }

    [Theory]
    [InlineData(false, false, 0, 0)]
    [InlineData(true, false, -2, 0)]
    [InlineData(false, true, -2, 0)]
    [InlineData(true, true, 0, 0)]
    public void ASleepingTemplateKnowsWhereItsSpriteWouldLie(bool isFlipped, bool isMirrored, float x, float y)
    {
        SceneObject template = new("Hull");
        template.Transform.LocalRotation = new Rotation(0, isMirrored);
        SpriteRenderer hull = template.AddComponent(new SpriteRenderer(new Plate(new Vector2(2, 4))) { IsFlippedX = isFlipped });

        Assert.Equal(new Rect(x, y, 2, 4), hull.Bounds);
        Assert.Equal(hull.Bounds, Draw(hull));
    }

    [Theory]
    [InlineData(1, 4)]
    [InlineData(100, 0.4f)]
    public void ABarKeepsItsLeastHeightFromAfarAndItsOwnFromNearBy(float pixelsPerMetre, float heightInM)
    {
        FillImage bar = new(new Plate(new Vector2(8, 4))) { FillAmount = 0.5f, LeastSizeInPixels = new Vector2(4) };
        new SceneObject("Bar").AddComponent(bar).Transform.LocalScale = new Vector3(1, 0.1f, 1);
        _list.Begin(new Vector2(100));
        _list.BeginPass(Matrix3x2.CreateScale(pixelsPerMetre), default);

        bar.Draw(_list);

        Vector2 size = _list.Vertices[2].Position - _list.Vertices[0].Position;
        Assert.Equal(4, size.X, 0.001f);
        Assert.Equal(heightInM, size.Y, 0.001f);
    }

    [Fact]
    public void ATrailFollowsFadesAndForgetsTheJumpToTheNextLaunch()
    {
        TrailRenderer trail = Host.Scenes.Active.Create("Shell").AddComponent(new TrailRenderer { Lifetime = 0.5f });
        for (int i = 0; i < 10; i++)
        {
            trail.Transform.Position2D = new Vector2(i, 0);
            Host.Advance();
        }

        Assert.InRange(Draw(trail).Width, 9, 9.5f);

        trail.IsEmitting = false;
        Advance(31);
        Assert.Equal(0, trail.PointCount);

        trail.SceneObject.IsActive = false;
        trail.SceneObject.IsActive = true;
        trail.IsEmitting = true;
        trail.Transform.Position2D = new Vector2(500, 0);
        Advance(2);
        Assert.InRange(trail.Bounds.X, 499, 501);
    }

    [Fact]
    public void LightningReachesFromStartToEndAndGoesOut()
    {
        LightningBolt bolt = Host.Scenes.Active.Create("Bolt").AddComponent<LightningBolt>();
        bolt.Start = new Vector2(-10, 5);
        bolt.End = new Vector2(20, 0);
        Assert.Equal(default, Draw(bolt));

        bolt.Trigger();
        Rect drawn = Draw(bolt);
        Assert.True(drawn.Contains(bolt.Start) && drawn.Contains(bolt.End));
        Assert.Equal(drawn, drawn.Intersect(bolt.Bounds));

        Advance(30);
        Assert.Equal(default, Draw(bolt));
    }

    /// <summary>The area that the renderer fills.</summary>
    private Rect Draw(Renderer renderer)
    {
        _list.Begin(new Vector2(1920, 1080));
        renderer.Draw(_list);
        Rect? area = null;
        foreach (Vertex vertex in _list.Vertices)
        {
            Rect place = new(vertex.Position.X, vertex.Position.Y, 0, 0);
            area = area?.Union(place) ?? place;
        }

        return area ?? default;
    }

    /// <summary>A picture that stands on its lower left corner.</summary>
    private sealed class Plate(Vector2 size) : Sprite
    {
        public override string Name => "Plate";

        public override Vector2 Size => size;

        public override Vector2 Pivot => Vector2.Zero;

        public override TextureRegion GetRegion(float pixelsPerMetre) => new(Texture.White);
    }
}
