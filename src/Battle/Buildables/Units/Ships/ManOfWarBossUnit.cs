using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;

namespace Ironwake.Buildables.Units.Ships;

/// <summary>A giant battleship in a cruiser's place. It can be hit wherever any of its pictures reach.</summary>
public sealed class ManOfWarBossUnit(ShipSettings settings) : ArchonBattleshipController(settings)
{
    private const string BodyHitVolumeName = "BossHitVolume";
    private const float LeastMeasurableSizeInM = 0.5f;

    private static readonly Vector2 MinBodyHitSize = new(6, 4);
    private static readonly Vector2 FallbackBodyHitCenter = new(2, 1.5f);
    private static readonly Vector2 FallbackBodyHitSize = new(8, 6);

    public override TargetType TargetType => TargetType.Cruiser;

    /// <summary>The wreck is its cruiser's.</summary>
    protected override bool ShouldShowDeathEffects => false;

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);
        FitHitVolume();
    }

    protected override void OnShipCompleted()
    {
        base.OnShipCompleted();
        FitHitVolume();
    }

    protected override void OnUnfurled()
    {
        base.OnUnfurled();
        FitHitVolume();
    }

    /// <summary>Its cruiser is counted, and there is only one loss.</summary>
    protected override void ReportLoss(int workInDroneS) { }

    private void FitHitVolume()
    {
        SceneObject volume = SceneObject.FindChild(BodyHitVolumeName) ?? SceneObject.AddChild(BodyHitVolumeName);
        volume.Layer = SceneObject.Layer;

        (Vector2 centre, Vector2 size) = MeasureBody();
        BoxShape box = volume.GetComponent<BoxShape>() ?? volume.AddComponent(new BoxShape());
        box.Offset = centre;
        box.Size = Vector2.Max(size, MinBodyHitSize);
        (volume.GetComponent<TargetProxy>() ?? volume.AddComponent(new TargetProxy())).Initialise(this);
        ClosestPositionFinder.ClearProxyColliderCache();
    }

    private (Vector2 Centre, Vector2 Size) MeasureBody()
    {
        Rect? bounds = null;
        foreach (SpriteRenderer renderer in SceneObject.GetComponentsInChildren<SpriteRenderer>(includeInactive: true))
        {
            // Light can't be hit.
            if (renderer.Sprite is not null && renderer.Blend != BlendMode.Additive)
                bounds = bounds?.Union(renderer.Bounds) ?? renderer.Bounds;
        }

        if (bounds is not { Width: > LeastMeasurableSizeInM, Height: > LeastMeasurableSizeInM } body)
            return (FallbackBodyHitCenter, FallbackBodyHitSize);

        Vector2 min = Transform.InverseTransformPoint(body.Min);
        Vector2 max = Transform.InverseTransformPoint(body.Max);
        return ((min + max) / 2, Vector2.Abs(max - min));
    }
}
