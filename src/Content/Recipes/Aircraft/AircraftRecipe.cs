using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Content.Recipes.Weapons;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Physics;
using Ironwake.Movement;
using Ironwake.Projectiles;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Aircraft;

/// <summary>Builds aircraft and satellites from their rows.</summary>
internal static class AircraftRecipe
{
    /// <summary>The warhead is smaller than the aircraft, so that a dive is seen to strike.</summary>
    private const float WarheadRadiusInM = 0.4f;

    private const float RoundelInM = 0.9f;
    private const float WingJointRadiusInM = 0.06f;
    private const float TrailSpread = 4;
    private const float LeastTrailWidthInPixels = 1.8f;
    private const float TrailPointDistanceInM = 0.25f;
    private const float TrailTingedFrom = 0.2f;

    // Vapour has no rim, so the enemy's is darker than its lights, and than any red sky.
    private static readonly Colour OwnVapour = SideLooks.Own.WithAlpha(0.8f);
    private static readonly Colour EnemyVapour = Colour.FromHex("#9a0610f0");

    private static readonly LightRow Treasure = new()
    {
        Look = LightLook.Glow, XInM = 0, YInM = 0, Colour = Colour.FromHex("#ffb63a"), BlinkInS = 0.9f,
    };

    private static readonly EffectRow Loss = new()
    {
        Parts =
        [
            new EffectPart { Look = EffectLook.Flash, Scale = 0.6f },
            new EffectPart { Look = EffectLook.Billows, Scale = 0.5f, Amount = 0.6f },
            new EffectPart { Look = EffectLook.Debris, Scale = 0.7f, Amount = 0.6f },
            new EffectPart { Look = EffectLook.Sparks, Scale = 0.7f, Amount = 0.6f },
        ],
    };

    public static RowFamilies<UnitRow> AddAircraft(this RowFamilies<UnitRow> families) => families
        .Add<BomberRow>("bomber", (name, row) => BuildBomber(name, row, new BomberController(row.Settings) { Bomb = row.BombStats }))
        .Add<BomberRow>("stratBomber", (name, row) => BuildBomber(name, row, new StratBomberController(row.Settings) { Bomb = row.BombStats }))
        .Add<FighterRow>("fighter", (name, row) => BuildFighter(
            name, row, new FighterController(row.Settings) { EnemyFollowDetectionRangeInM = row.EnemyFollowDetectionRangeInM }))
        .Add<FighterRow>("missileFighter", (name, row) => BuildFighter(
            name, row, new MissileFighterController(row.Settings) { EnemyFollowDetectionRangeInM = row.EnemyFollowDetectionRangeInM }))
        .Add<GunshipRow>("gunship", BuildGunship)
        .Add<AircraftRow>("lootAircraft", BuildLootAircraft)
        .Add<AircraftRow>("deathstar", BuildDeathstar)
        .AddPlain("steamCopter", settings => new SteamCopterController(settings))
        .AddPlain("broadsword", settings => new BroadswordController(settings))
        .AddPlain("spyPlane", settings => new SpyPlaneController(settings))
        .AddPlain("kamikazee", settings => new KamikazeeController(settings))
        .AddPlain("kamikazoo", settings => new KamikazooController(settings))
        .AddPlain("spySatellite", settings => new SpySatelliteController(settings))
        .AddPlain("testAircraft", settings => new TestAircraftController(settings));

    private static RowFamilies<UnitRow> AddPlain(
        this RowFamilies<UnitRow> families, string kind, Func<AircraftSettings, AircraftController> create) =>
        families.Add<AircraftRow>(kind, (name, row) => Build(name, row, create(row.Settings)).Wrapper);

    private static SceneObject BuildBomber(string name, BomberRow row, BomberController bomber)
    {
        BuildableTree tree = Build(name, row, bomber);
        tree.Body.AddChild("BombSpawner").AddComponent(new BombSpawner { ProjectileType = row.BombType });
        return tree.Wrapper;
    }

    private static SceneObject BuildFighter(string name, FighterRow row, FighterController fighter)
    {
        BuildableTree tree = Build(name, row, fighter);
        tree.Body.AddBarrel(row.Weapon, row.Weapon.Barrels[0], row.Foot, SortingLayers.UNITS);
        return tree.Wrapper;
    }

    private static SceneObject BuildGunship(string name, GunshipRow row)
    {
        ManualProximityTargetProcessorWrapper following = new() { TargetRankerType = TargetRankerType.Ship, ConsiderUserChosenTarget = true };
        BuildableTree tree = Build(name, row, new GunShipController(row.Settings)
        {
            FollowingTargetProcessorWrapper = following,
            EnemyFollowRangeInM = row.EnemyFollowRangeInM,
            EnemyHoverRangeInM = row.EnemyHoverRangeInM,
        });
        tree.Body.AddChild("FollowingTargetProcessorWrapper").AddComponent(following);
        return tree.Wrapper;
    }

    private static SceneObject BuildLootAircraft(string name, AircraftRow row)
    {
        List<SceneObject> crates = [];
        BuildableTree tree = Build(name, row, new LootAircraftController(row.Settings) { CarriedCrates = crates });
        foreach (PartRow part in row.Parts.Where(part => part.Name.StartsWith(LootAircraftController.CrateSpritePrefix, StringComparison.Ordinal)))
        {
            SceneObject crate = tree.Base.GetChild(part.Name);
            crate.AddLights([Treasure], Vector2.Zero, SortingLayers.UNITS);
            crates.Add(crate);
        }

        return tree.Wrapper;
    }

    private static SceneObject BuildDeathstar(string name, AircraftRow row)
    {
        DeathstarController deathstar = new(row.Settings) { LeftWing = new RotatingController(), RightWing = new RotatingController() };
        BuildableTree tree = Build(name, row, deathstar);
        Hinge("LeftWing", deathstar.LeftWing);
        Hinge("RightWing", deathstar.RightWing);
        return tree.Wrapper;

        // A folded wing hangs from the joint at the upper end of its picture.
        void Hinge(string part, RotatingController controller)
        {
            SceneObject wing = tree.Base.GetChild(part);
            float toJoint = wing.GetRequiredComponent<SpriteRenderer>().Sprite!.Size.Y / 2 - WingJointRadiusInM;
            SceneObject hinge = tree.Base.AddChild($"{part}Hinge", wing.Transform.Position2D + new Vector2(0, toJoint));
            hinge.AddComponent(controller);
            wing.SetParent(hinge);
        }
    }

    private static BuildableTree Build(string name, AircraftRow row, AircraftController aircraft)
    {
        BuildableTree tree = BuildableRecipe.Build(name, row, aircraft);
        tree.Body.Tag = StageObjectTags.AIRCRAFT;
        aircraft.Picture = tree.Picture;
        aircraft.AllSprites = row.Frames;

        tree.Base.AddLights([Roundel(row)], row.Foot, SortingLayers.UNITS);

        SceneObject trail = tree.Body.AddChild(AircraftController.TRAIL_NAME, row.FindPlace(row.Trail.XInM, row.Trail.YInM));
        trail.AddComponent(BuildTrail(row.Trail));
        trail.AddComponent(new PlayerBasedTrail
        {
            PlayerColors = Tinge(row.Trail, OwnVapour), EnemyColors = Tinge(row.Trail, EnemyVapour), IsPlayers = SideLooks.IsOwn,
        });

        SceneObject warhead = tree.Body.AddChild("Kamikaze");
        warhead.IsActive = false;
        warhead.Layer = PhysicsLayers.PROJECTILES;
        warhead.AddComponent(new CircleShape(WarheadRadiusInM));
        warhead.AddComponent(new KamikazeController());

        if (row.Frames.Count > 0)
        {
            tree.Body.AddComponent(new TurningFittings(
                tree.Picture, row, [.. tree.Base.Children, .. tree.Weapons.Select(weapon => weapon.SceneObject), trail]));
        }

        AddLossEffect(tree.Wrapper, aircraft);
        return tree;
    }

    /// <summary>Pieces fly where an aircraft is shot down.</summary>
    private static void AddLossEffect(SceneObject wrapper, AircraftController aircraft)
    {
        SceneObject place = wrapper.AddChild("Loss");
        place.AddEffect(Loss);
        ParticleSystem leader = place.GetRequiredComponentInChildren<ParticleSystem>();
        aircraft.Destroyed += (_, _) =>
        {
            if (aircraft.BuildableState != BuildableState.Completed)
                return;
            place.Transform.Position2D = aircraft.Position;
            leader.Play();
        };
    }

    /// <summary>A steady lamp in the middle of the fuselage, which tells the side.</summary>
    private static LightRow Roundel(AircraftRow row) => new()
    {
        Look = LightLook.Lamp, XInM = 0, YInM = row.SmokeYInM ?? Pictures.Find(row.Picture).Size.Y / 2, WidthInM = RoundelInM, HeightInM = RoundelInM,
    };

    private static Gradient Tinge(AircraftTrailRow row, Colour side) => new(
        new GradientKey(0, row.Colour), new GradientKey(TrailTingedFrom, side), new GradientKey(1, side.WithAlpha(0)));

    private static TrailRenderer BuildTrail(AircraftTrailRow row) => new()
    {
        Lifetime = row.TimeInS,
        StartWidth = row.WidthInM,
        EndWidth = row.WidthInM * TrailSpread,
        Emphasis = new RibbonEmphasis(LeastTrailWidthInPixels, Colour.Clear),
        PointDistance = TrailPointDistanceInM,
        SortingLayer = SortingLayers.UNITS,
        SortingOrder = -1,
    };
}
