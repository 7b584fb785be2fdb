/*
 * Checks the geometry of shapes and the queries of the physics world: bounds, closest points,
 * areas and rays. Queries fill an array given by the caller and return how many entries are valid,
 * so only that many may be read. Bounds and rays are also asked for right after a change, with no
 * step in between, as they must not lag behind.
 */
using System.Numerics;
using Ironwake.Engine.Physics;

namespace Ironwake.Engine.Tests.Physics;

public sealed class ShapeTests : PhysicsFixture
{
    /// <summary>
    /// One place more than the three objects an area may find, so that a Radar the mask let through
    /// would show.
    /// </summary>
    private readonly Shape[] _found = new Shape[4];

    [Fact]
    public void BoundsAreRightAtOnceAlsoOnATemplate()
    {
        // The hull is never added to a scene, so its bounds must not depend on one.
        SceneObject hull = new("Hull");
        SceneObject deck = hull.AddChild("Deck", new Vector2(3, 0));
        BoxShape box = deck.AddComponent(new BoxShape(new Vector2(4, 2), new Vector2(1, 0)));
        CircleShape shield = deck.AddComponent(new CircleShape(1));
        // The deck at 3 and the box's offset of 1 put the centre at x = 4, so a width of 4 starts
        // at 2.
        Assert.Equal(new Rect(2, -1, 4, 2), box.Bounds);

        hull.Transform.Position2D = new Vector2(35, 0);
        // The second argument mirrors the hull: the centre lies at 35 - 4 = 31 and the left edge
        // at 29.
        hull.Transform.Rotation = new Rotation(0, true);
        Assert.Equal(new Rect(29, -1, 4, 2), box.Bounds);

        hull.Transform.LocalScale = new Vector3(2, 2, 1);
        shield.Radius = 3;
        // Doubling the scale puts the deck at 35 - 6 = 29 and makes the radius 6, so the bounds
        // start at 23.
        Assert.Equal(new Rect(23, -6, 12, 12), shield.Bounds);
    }

    [Fact]
    public void TheClosestPointIsOnTheOutlineOrTheTargetItself()
    {
        CircleShape circle = Place("Shield", Vector2.Zero, new CircleShape(2)).GetRequiredComponent<CircleShape>();
        BoxShape box = Place("Hull", Vector2.Zero, new BoxShape(new Vector2(6, 2))).GetRequiredComponent<BoxShape>();

        Assert.Equal(new Vector2(0, 2), circle.ClosestPoint(new Vector2(0, 9)));
        // A point inside the shape is its own closest point.
        Assert.Equal(new Vector2(0.5f, 1), circle.ClosestPoint(new Vector2(0.5f, 1)));
        Assert.Equal(new Vector2(3, 1), box.ClosestPoint(new Vector2(8, 5)));
        Assert.Equal(new Vector2(-1, 1), box.ClosestPoint(new Vector2(-1, 5)));
        Assert.Equal(new Vector2(2, 0.5f), box.ClosestPoint(new Vector2(2, 0.5f)));
    }

    /// <summary>
    /// Each case names the objects it must find, in the order of placement. The two boxes lie
    /// within the bounds of Arc, but the first is above its low part, which ends at y = 0.5. The
    /// turned bar would reach Boat and Arc if its angle were ignored. A circle of radius 0 finds
    /// nothing, even inside Boat.
    /// </summary>
    public static TheoryData<string, Func<PhysicsWorld, Shape[], LayerMask, int>, string> Areas => new()
    {
        { "circle", (world, found, mask) => world.OverlapCircle(new(0, 2.5f), 1.6f, found, mask), "Boat Tower" },
        { "circle without size", (world, found, mask) => world.OverlapCircle(new(0, 0), 0, found, mask), "" },
        { "box beside the hollow", (world, found, mask) => world.OverlapBox(new(10.5f, 1, 1, 1), found, mask), "" },
        { "box in the hollow one", (world, found, mask) => world.OverlapBox(new(10.5f, 0.1f, 1, 1), found, mask), "Arc" },
        { "point", (world, found, mask) => world.OverlapPoint(new(0.9f, 0.9f), found, mask), "Boat" },
        { "flat bar", (world, found, mask) => world.OverlapCapsule(new(6, 4), 12, 1, 0, found, mask), "Tower" },
        { "turned bar", (world, found, mask) => world.OverlapCapsule(new(5, 0), 12, 0.2f, 90, found, mask), "" },
        { "slanted bar", (world, found, mask) => world.OverlapCapsule(new(5, 2), 12, 0.2f, -20, found, mask), "Tower Arc" },
    };

    [Theory]
    [MemberData(nameof(Areas))]
    public void AreasFindWhatTheyTouch(string area, Func<PhysicsWorld, Shape[], LayerMask, int> find, string expected)
    {
        Place("Boat", Vector2.Zero, new BoxShape(new Vector2(2, 2)));
        Place("Tower", new Vector2(0, 4), new CircleShape(1));
        Place("Arc", new Vector2(9, 0), new PolygonShape(new(0, 0), new(4, 0), new(4, 3), new(3, 0.5f), new(0, 0.5f)));
        // Covers all the areas, so it would turn up in them if its layer were not masked out.
        Place("Radar", Vector2.Zero, new CircleShape(50)).Layer = 5;

        int count = find(Host.Physics, _found, ~LayerMask.Of(5));

        Assert.True(expected == string.Join(' ', _found.Take(count).Select(shape => shape.SceneObject.Name)), area);
    }

    [Fact]
    public void ABeamHitsTheNearestFirstWhereThingsAreNow()
    {
        SceneObject far = Place("Far", new Vector2(0, 30), new CircleShape(2));
        Place("Near", new Vector2(9, 0), new BoxShape(new Vector2(2, 2)));
        Place("Behind", new Vector2(-9, 0), new CircleShape(1));
        Place("Around", Vector2.Zero, new CircleShape(1));
        Step();
        // Moved after the step, so the beam must find it at its new place, where its near side is
        // at 498.
        far.Transform.Position2D = new Vector2(500, 0);
        RayHit[] hits = new RayHit[3];

        // The direction has length 2, which must not alter the points. The beam starts inside
        // Around, which therefore counts as hit at 0, and Behind lies the other way.
        Assert.Equal(3, Host.Physics.Raycast(Vector2.Zero, new Vector2(2, 0), hits, LayerMask.All));
        Assert.Equal(["Around", "Near", "Far"], hits.Select(hit => hit.Shape.SceneObject.Name));
        Assert.Equal([0, 8, 498], hits.Select(hit => hit.Point.X));
        // With room for one hit it must be the nearest, not just any that was found.
        Assert.Equal(1, Host.Physics.Raycast(Vector2.Zero, Vector2.UnitX, hits.AsSpan(0, 1), LayerMask.All));
        Assert.Equal("Around", hits[0].Shape.SceneObject.Name);

        // The beam now ignores the group of Around, so the only place goes to the next nearest.
        hits[0].Shape.Filter = new ContactFilter(Groups: 1);
        Host.Physics.Raycast(Vector2.Zero, Vector2.UnitX, hits.AsSpan(0, 1), LayerMask.All, filter: new ContactFilter(Ignored: 1));
        Assert.Equal("Near", hits[0].Shape.SceneObject.Name);
    }
}
