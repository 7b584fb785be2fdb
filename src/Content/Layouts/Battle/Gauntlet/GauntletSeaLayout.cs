using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Content.Recipes.Hulls;
using Ironwake.Cruisers;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Physics;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene.Gauntlet;
using Ironwake.Utils;

namespace Ironwake.Content.Layouts.Battle.Gauntlet;

/// <summary>What the Gauntlet puts into the world: the place where units are launched, and drifting crates.</summary>
internal static class GauntletSeaLayout
{
    private const float CrateSizeInM = 0.9f;

    /// <summary>A bundle is small and drifts, so a tap beside it counts too.</summary>
    private const float CrateTapSizeInM = 3;

    private const float GlowSizeInM = 5;
    private const float BobTimeInS = 1.8f;
    private const float BobHeightInM = 0.08f;
    private const float RollInDegrees = 7;
    private const float PulseTimeInS = 1.1f;

    private static readonly Vector2 DropPointSize = new(4, 6);

    // In crates, from the water line: two afloat and one on top.
    private static readonly Vector2[][] Bundles =
    [
        [new(0, 0.35f)],
        [new(-0.52f, 0.35f), new(0.52f, 0.3f)],
        [new(-0.52f, 0.3f), new(0.52f, 0.3f), new(0, 1.24f)],
    ];

    public static GauntletUnitDropPoint AddUnitDropPoint(Scene scene)
    {
        SceneObject point = scene.Create("GauntletUnitDropPoint");
        point.Layer = PhysicsLayers.SIGNS;

        SceneObject available = point.AddChild("Available");
        SpriteRenderer sign = available.AddComponent(
            new SpriteRenderer(Pictures.Find("Gauntlet/DropPoint")) { SortingLayer = SortingLayers.MARKERS });
        available.AddComponent(Loop(PulseTimeInS, wave => sign.Tint = Theme.White.WithAlpha(0.8f + 0.2f * MathF.Sin(wave))));

        SceneObject placed = point.AddChild("Placed");
        placed.IsActive = false;
        return point.AddComponent(new GauntletUnitDropPoint
        {
            DropShape = point.AddComponent(new BoxShape(DropPointSize)),
            AvailableRoot = available,
            PlacedFeedback = placed.AddComponent(new ParticleSystem(SlotRecipe.Placed) { SortingLayer = SortingLayers.MARKERS }),
            PlacedSound = GauntletBattleLayout.Sound("launch"),
        });
    }

    public static void AddCrate(Scene scene, Vector2 place, int crateCount, Cruiser playerCruiser, Predicate<int> tryCollect)
    {
        SceneObject bundle = scene.Create("LootCrate");
        bundle.Transform.Position2D = place;
        bundle.Layer = PhysicsLayers.SIGNS;
        bundle.AddComponent(new BoxShape(new Vector2(CrateTapSizeInM)));

        SpriteRenderer glow = bundle.AddChild("Glow", new Vector2(0, CrateSizeInM / 2))
            .AddLight(new SoftSprite(SoftShape.Glow, GlowSizeInM), Theme.Gold, SortingLayers.UNITS, sortingOrder: -1);
        SceneObject afloat = bundle.AddChild("Afloat");
        foreach (Vector2 offset in Bundles[crateCount - 1])
        {
            afloat.AddChild("Crate", CrateSizeInM * offset)
                .AddComponent(new SpriteRenderer(Pictures.Find("Gauntlet/DriftingCrate")) { SortingLayer = SortingLayers.UNITS });
        }

        bundle.AddComponent(Loop(BobTimeInS, wave =>
        {
            afloat.Transform.LocalPosition = new Vector3(0, BobHeightInM * MathF.Sin(wave), 0);
            afloat.Transform.LocalRotation = new Rotation(RollInDegrees * MathF.Cos(wave));
            glow.Tint = Theme.Gold.WithAlpha(0.7f + 0.3f * MathF.Sin(2 * wave));
        }));
        bundle.AddComponent(new GauntletTreasureCrate
        {
            CrateCount = crateCount,
            PlayerCruiser = playerCruiser,
            TryCollect = tryCollect,
            Sea = scene.Find<SeaSurface>()!,
            PickupHalfExtent = CrateSizeInM / 2,
        });
    }

    /// <param name="pose">Told an angle that goes once round in each turn.</param>
    public static Animator Loop(float timeInS, Action<float> pose) =>
        new(new AnimationClip("Loop", timeInS, time => pose(time * MathF.Tau)) { IsLooping = true }) { IsUnscaled = true };
}
