/*
 * Checks when contacts begin and end, which shapes may have them, and what fast bodies meet on
 * their way. Tests place shapes beside a Detector, run single steps and compare the names it
 * noted; taking them empties the list, so each comparison covers the time since the last. Enters
 * come out of a step, while switching off or removing a shape reports the exit at once. The
 * randomised test holds all of this against ShouldTouch, which compares each pair directly.
 */
using System.Numerics;
using Ironwake.Engine.Physics;

namespace Ironwake.Engine.Tests.Physics;

public sealed class ContactTests : PhysicsFixture
{
    /// <summary>
    /// Each action gets the boat, which hangs below a fleet so that switching off a parent is
    /// covered too. The text names the case when an assertion fails.
    /// </summary>
    public static TheoryData<string, Action<SceneObject>> WaysToLeave => new()
    {
        { "shape disabled", boat => boat.GetRequiredComponent<CircleShape>().IsEnabled = false },
        { "object deactivated", boat => boat.IsActive = false },
        { "fleet deactivated", boat => boat.Parent!.IsActive = false },
        { "object destroyed", boat => boat.Destroy() },
        { "shape removed", boat => boat.GetRequiredComponent<CircleShape>().Remove() },
    };

    [Theory]
    [MemberData(nameof(WaysToLeave))]
    public void AnEnterWaitsForTheNextStepAndAnExitDoesNot(string way, Action<SceneObject> leave)
    {
        Detector detector = new();
        Place("Turret", Vector2.Zero, new CircleShape(10), detector);
        SceneObject boat = Place("Fleet", Vector2.Zero).AddChild("Boat", new Vector2(3, 0));
        boat.AddComponent(new CircleShape(1));
        // The shapes overlap from the start, but nothing is reported before a step.
        Assert.Empty(detector.Contacts);

        Step();
        // A lasting contact must not be reported a second time.
        Step();
        Assert.Equal("+Boat", detector.TakeContacts());

        leave(boat);
        // The exit is there without a step, and the step that follows must not repeat it.
        Assert.True(detector.TakeContacts() == "-Boat", way);
        Step();
        Assert.Empty(detector.Contacts);
    }

    [Fact]
    public void OffAndOnAgainIsAnExitAndANewEnterForBothSides()
    {
        Detector turret = new();
        Detector boat = new();
        CircleShape hull = new(1);
        SceneObject tower = Place("Turret", Vector2.Zero, new CircleShape(10), turret);
        Place("Boat", Vector2.Zero, hull, boat);
        Step();

        // Both changes fall between two steps. The exit must not be swallowed because the shape is
        // on again, and the new enter has to wait for the next step.
        hull.IsEnabled = false;
        hull.IsEnabled = true;
        Assert.Equal("+Boat -Boat", turret.TakeContacts());
        Assert.Equal("+Turret -Turret", boat.TakeContacts());
        Step();
        Assert.Equal("+Boat", turret.TakeContacts());

        // A pooled turret must not keep what it saw in its last life.
        tower.IsActive = false;
        Assert.Equal("-Boat", turret.TakeContacts());
    }

    [Fact]
    public void SeveralShapesOnOneObjectCountAsOne()
    {
        Detector detector = new();
        Place("Turret", Vector2.Zero, new CircleShape(10), detector);
        Detector lookout = new();
        BoxShape bow = new(new Vector2(3, 1), new Vector2(1, 0));
        SceneObject boat = Place("Boat", Vector2.Zero, bow, new BoxShape(new Vector2(3, 1), new Vector2(-1, 0)), lookout);
        Step();
        Assert.Equal("+Boat", detector.TakeContacts());
        Assert.Equal("+Turret", lookout.TakeContacts());

        // The other box still touches the turret, so the contact of the two objects lasts. At x =
        // 20 that box spans 17.5 to 20.5 and is clear of the radius of 10.
        bow.IsEnabled = false;
        Assert.Empty(detector.Contacts);
        boat.Transform.Position2D = new Vector2(20, 0);
        Step();
        Assert.Equal("-Boat", detector.TakeContacts());
    }

    [Fact]
    public void OnlyLayersThatMayMeetDoAndNeverShapesOfOneBody()
    {
        const int Detectors = 3;
        const int Shells = 4;
        Host.Physics.KeepApart(Detectors, Shells);
        Detector detector = new();
        SceneObject ship = Place("Ship", Vector2.Zero, new Body { IsKinematic = true }, new CircleShape(1));
        // The radar has no body of its own, so its shape belongs to the ship's body and never
        // meets the hull it surrounds.
        SceneObject radar = ship.AddChild("Radar");
        radar.Layer = Detectors;
        radar.AddComponent(new CircleShape(5));
        radar.AddComponent(detector);
        SceneObject shell = Place("Shell", Vector2.One, new CircleShape(0.1f));
        shell.Layer = Shells;

        Step();
        Assert.Empty(detector.Contacts);

        // A change of layer takes effect with the next step: layer 0 may meet the radar, the
        // shells' layer may not.
        shell.Layer = 0;
        Step();
        shell.Layer = Shells;
        Step();
        Assert.Equal("+Shell -Shell", detector.TakeContacts());

        shell.Layer = 0;
        Step();
        // Without a body of its own the shell becomes part of the ship's body, which ends the
        // contact. Its own body, added next, separates them again and brings a new enter.
        shell.SetParent(ship);
        Step();
        shell.AddComponent(new Body { IsKinematic = true });
        Step();
        Assert.Equal("+Shell -Shell +Shell", detector.TakeContacts());
    }

    [Fact]
    public void AFastShellMeetsThinPlatesInTheOrderOfItsFlight()
    {
        Detector detector = new();
        // At 100 m/s the shell covers 2 m in one step and ends beyond both plates, touching
        // neither where it stops.
        Body body = new() { IsKinematic = true, Velocity = new Vector2(100, 0) };
        BoxShape plate = new(new Vector2(0.02f, 3));
        // Far is placed before Near, so the expected order can only come from the flight. Above
        // leaves a gap of 0.05 to the shell's path and must not be reported.
        Place("Far", new Vector2(1.6f, 0), new BoxShape(new Vector2(0.02f, 3)));
        Place("Near", new Vector2(0.8f, 0), plate);
        Place("Above", new Vector2(1, 0.2f), new CircleShape(0.05f));
        Place("Shell", Vector2.Zero, new CircleShape(0.1f), body, detector);

        Step();
        Assert.Equal("+Near +Far", detector.TakeContacts());
        body.Velocity = Vector2.Zero;
        Step();
        Assert.Equal("-Near -Far", detector.TakeContacts());

        // Setting the position is a jump and not a flight, so the plates between 2 and 0 are not
        // met.
        body.Position = Vector2.Zero;
        Step();
        Assert.Empty(detector.Contacts);
    }

    [Fact]
    public void AShellThatEndsItsStepWhereItWasStillMeetsWhatLayOnItsWay()
    {
        Detector detector = new();
        Body body = new() { IsKinematic = true };
        Place("Plate", new Vector2(0.7f, 0), new BoxShape(new Vector2(0.02f, 3)));
        Place("Shell", Vector2.UnitX, new CircleShape(0.1f), body, detector);
        Step();

        // The shell is put back by 1 m and flies 1 m, so it ends at x = 1 as in the step before.
        // Comparing only the positions at the ends of steps would show no movement and miss the
        // plate at 0.7.
        body.Position = Vector2.Zero;
        body.Velocity = new Vector2(50, 0);
        Step();

        Assert.Equal("+Plate", detector.TakeContacts());
    }

    [Fact]
    public void TwoFastThingsMeetHeadOn()
    {
        Detector detector = new();
        // In one step the missile goes from 0 to 1 and the rocket from 0.9 to -0.5. They are apart
        // before and after, and only their movement relative to each other, 2.4 m, shows that they
        // met.
        Place("Missile", Vector2.Zero, new CircleShape(0.1f), new Body { IsKinematic = true, Velocity = new(50, 0) });
        Place("Rocket", new Vector2(0.9f, 0), new CircleShape(0.1f), detector,
            new Body { IsKinematic = true, Velocity = new(-70, 0) });

        Step();

        Assert.Equal("+Missile", detector.TakeContacts());
    }

    [Fact]
    public void AShellThatSwitchesItselfOffHitsOneThingOnly()
    {
        CircleShape tip = new(0.5f);
        // The shape goes off while the step is still handing out enters. The contact with Second,
        // found in the same step, must then be dropped for both sides.
        Detector shell = new() { OnEnter = _ => tip.IsEnabled = false };
        Detector armour = new();
        Place("First", Vector2.Zero, new CircleShape(1));
        Place("Second", Vector2.Zero, new CircleShape(1), armour);
        Place("Shell", Vector2.Zero, tip, shell);

        Step();

        Assert.Equal("+First -First", shell.TakeContacts());
        Assert.Equal("+First", armour.TakeContacts());
    }

    [Fact]
    public void InEveryStepContactsAndQueriesAreThoseThatComparingAllWithAllFinds()
    {
        // The fixed seed repeats the same run, so a failure can be reproduced.
        Random random = new(7);
        Host.Physics.KeepApart(1, 2);
        Shape[] shapes = [.. Enumerable.Range(0, 90).Select(i => PlaceRandomShape(random, i))];
        // As long as the list of shapes, so a query is never cut short.
        Shape[] found = new Shape[shapes.Length];
        HashSet<string> reported = [];

        for (int step = 0; step < 400; step++)
        {
            for (int i = 0; i < 4; i++)
                Disturb(random, shapes[random.Next(shapes.Length)]);
            // The query runs after the disturbances and before the step, so it must see shapes
            // where they are now. The comparison also demands that results come in the order of
            // placement.
            if (step % 3 == 0)
            {
                Vector2 centre = RandomPoint(random, 40);
                Assert.Equal(
                    shapes.Where(shape => shape.IsRunning && Vector2.Distance(shape.ClosestPoint(centre), centre) <= 5),
                    found.Take(Host.Physics.OverlapCircle(centre, 5, found, LayerMask.All)));
            }

            Step();
            foreach (Shape shape in shapes)
            {
                foreach (string change in shape.GetComponent<Detector>()!.TakeContacts().Split(' ', StringSplitOptions.RemoveEmptyEntries))
                {
                    string contact = $"{shape.SceneObject.Name} {change[1..]}";
                    // Add gives false for an enter that is already open, Remove for an exit
                    // without an enter, so a doubled or stray report fails here.
                    Assert.True(change[0] == '+' ? reported.Add(contact) : reported.Remove(contact));
                }
            }

            // A contact stands in both lists twice, once from each side, as "3 7" and "7 3".
            // Sorting is needed because the set has no order of its own.
            Assert.Equal(
                (from one in shapes from other in shapes where ShouldTouch(one, other) select $"{one.SceneObject.Name} {other.SceneObject.Name}").Order(),
                reported.Order());
        }

        // Without any contact left the comparisons above could have passed on empty lists.
        Assert.NotEmpty(reported);
    }

    /// <summary>
    /// The plain rule without any shortcuts. A group of one that the other ignores keeps both
    /// apart, whichever side ignores. The movement is taken relative to one, so ways of (1, 0) and
    /// (-1.4, 0) count as (-2.4, 0). Shapes of one body need no check, as each shape here has its
    /// own.
    /// </summary>
    private bool ShouldTouch(Shape one, Shape other) =>
        one != other && one.IsRunning && other.IsRunning
        && Host.Physics.CanMeet(one.SceneObject.Layer, other.SceneObject.Layer)
        && (one.Filter.Groups & other.Filter.Ignored) == 0 && (one.Filter.Ignored & other.Filter.Groups) == 0
        && one.Outline.TouchesOnWay(other.Way - one.Way, other.Outline);

    /// <summary>
    /// The number chooses the kind of shape, gives odd ones a spin of 200 and serves as the unique
    /// name by which contacts are told apart. The polygon has a dent at (1, 0.3).
    /// </summary>
    private Shape PlaceRandomShape(Random random, int number)
    {
        Shape shape = (number % 3) switch
        {
            0 => new CircleShape(random.NextSingle() * 6),
            1 => new BoxShape(new Vector2(random.NextSingle(), random.NextSingle()) * 5),
            _ => new PolygonShape(new(0, 0), new(2, 0), new(2, 1), new(1, 0.3f)),
        };
        Body body = new() { IsKinematic = true, AngularVelocity = number % 2 * 200, Velocity = RandomPoint(random, 8) };
        Place($"{number}", RandomPoint(random, 40), shape, body, new Detector());
        return shape;
    }

    private static void Disturb(Random random, Shape shape)
    {
        // Only the second entry switches a disabled shape on again; for a running one it is off
        // and on within one step. The tuple is assigned from left to right, so true comes last.
        Action[] disturbances =
        [
            () => shape.IsEnabled = false,
            () => (shape.IsEnabled, shape.IsEnabled) = (false, true),
            () => shape.Filter = RandomFilter(random),
            () => shape.SceneObject.Layer = random.Next(4),
            () => shape.Transform.Position2D = RandomPoint(random, 40),
            () => shape.Transform.LocalScale = Vector3.One * (0.3f + random.NextSingle()),
            () => shape.Body!.Velocity = RandomPoint(random, 60),
            () => shape.Body!.Velocity = Vector2.Zero,
        ];
        disturbances[random.Next(disturbances.Length)]();
    }

    /// <summary>
    /// Values from 0 to 2 use two bits, and 0 means no group or nothing ignored, so many pairs may
    /// still meet.
    /// </summary>
    private static ContactFilter RandomFilter(Random random) => new((ushort)random.Next(3), (ushort)random.Next(3));

    /// <summary>
    /// The square is centred on the origin: a size of 40 gives -20 to 20 on both axes.
    /// </summary>
    private static Vector2 RandomPoint(Random random, float size) =>
        new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * size;
}
