using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Shields;
using Ironwake.Content.Recipes.Weapons;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Ships;

/// <summary>Builds a ship from its row.</summary>
internal static class ShipRecipe
{
    private static readonly WaveMotion Swell = new() { BobAmplitudeM = 0.03f, MovingIntensity = 1.5f };

    /// <summary>A ship rocks about as far at its ends however long it is: degrees times metres of length.</summary>
    private const float RockingInDegreeM = 4;

    private const float StripeShareOfLength = 0.6f;
    private const float StripeYInM = 0.44f;
    private const float StripeHeightInM = 0.045f;

    public static RowFamilies<UnitRow> AddShips(this RowFamilies<UnitRow> families) => families
        .Add<ShipRow>("ship", (name, row) => BuildRigid(name, row, new ShipController(row.Settings)).Wrapper)
        .Add<ShipRow>("attackBoat", (name, row) => BuildRigid(name, row, new AttackBoatController(row.Settings)).Wrapper)
        .Add<ShipRow>("treasureShip", (name, row) => BuildRigid(name, row, new TreasureShipController(row.Settings)).Wrapper)
        .Add<TurtleRow>("turtle", BuildTurtle);

    public static BuildableTree Build(string name, ShipRow row, ShipController ship)
    {
        BuildableTree tree = BuildableRecipe.Build(name, row, ship);
        tree.Body.Tag = StageObjectTags.SHIP;
        row.AddAimPoints(tree.Body, Vector2.Zero);

        SceneObject lookout = tree.Body.AddChild(nameof(ShipTargetProcessorWrapper));
        lookout.AddCircleDetector("Detector");
        lookout.AddComponent(new ShipTargetProcessorWrapper { TargetRankerType = TargetRankerType.Ship });

        // What is seen moves with the waves; what is hit stays level.
        float length = row.Silhouette.Size.X;
        tree.Base.AddComponent(new WaveBobAndRock { Motion = Swell.ForWidth(length) with { RockAmplitudeDeg = RockingInDegreeM / length } });
        foreach (BarrelWrapper weapon in tree.Weapons)
            weapon.SceneObject.SetParent(tree.Base);

        WaterMirror.AddTo(tree.Picture, row.Silhouette.Size.Y);
        if (row.Settings.MaxVelocityInMPerS > 0)
            WakeRecipe.AddWake(tree.Body, row);
        return tree;
    }

    /// <summary>A ship without folding parts. The ranges of its guns needn't bob with them, which spares the physics much work.</summary>
    private static BuildableTree BuildRigid(string name, ShipRow row, ShipController ship)
    {
        BuildableTree tree = Build(name, row, ship);
        tree.Base.AddLights([Stripe(row)], row.Foot, SortingLayers.UNITS);
        foreach (TargetDetectorController detector in tree.Base.GetComponentsInChildren<TargetDetectorController>())
            detector.Transform.FixTo(tree.Body.Transform);
        return tree;
    }

    /// <summary>A line of light above the water, which tells the side of a boat that has hardly a window.</summary>
    private static LightRow Stripe(ShipRow row) => new()
    {
        XInM = 0, YInM = StripeYInM, WidthInM = Pictures.Find(row.Picture).Size.X * StripeShareOfLength, HeightInM = StripeHeightInM,
    };

    private static SceneObject BuildTurtle(string name, TurtleRow row)
    {
        BuildableTree tree = BuildRigid(name, row, new TurtleController(row.Settings));
        tree.Body.AddSectorShield(row.Shield, row.Foot);
        return tree.Wrapper;
    }
}
