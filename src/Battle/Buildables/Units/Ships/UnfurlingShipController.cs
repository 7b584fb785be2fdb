using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Sound;
using Ironwake.UI.Sound;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Buildables.Units.Ships;

/// <summary>An ultra ship whose body unfolds to twice the size that it was built in. It fights only after that.</summary>
public abstract class UnfurlingShipController(ShipSettings settings) : ShipController(settings)
{
    private const float UnfurledSizeMultiplier = 2;

    private AudioSourceGroup? _unfurlAudioGroup;
    private bool _isWaitingForUnfurl;

    /// <summary>The body that unfolds as soon as it is shown. It carries the animation and all its sounds.</summary>
    public required SceneObject Bones { get; init; }

    /// <summary>From the ship's origin to where its drones work, for a ship that faces right.</summary>
    public Vector2 DroneAreaPositionAdjustment { get; init; }

    public override bool IsUltra => true;
    public override Vector2 Size => base.Size * UnfurledSizeMultiplier;
    public override Vector2 DroneAreaSize => base.Size;

    public override Vector2 DroneAreaPosition =>
        Position + DroneAreaPositionAdjustment * new Vector2(FacingDirection == Direction.Right ? 1 : -1, 1);

    /// <summary>True from the end of an unfolding to the beginning of the next.</summary>
    public bool HasUnfurled { get; private set; }

    /// <summary>The pictures of its parts, without the lights.</summary>
    public IEnumerable<SpriteRenderer> Silhouette => InGameRenderers.Where(renderer => renderer.Blend != BlendMode.Additive);

    protected IBroadcastingAnimation UnfurlAnimation { get; private set; } = null!;

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);
        UnfurlAnimation = Bones.GetRequiredComponent<IBroadcastingAnimation>();
        UnfurlAnimation.AnimationDone += OnUnfurlDone;
        Bones.IsActive = false;
    }

    public override void Initialise(IBattleSelection uiManager)
    {
        base.Initialise(uiManager);
        _unfurlAudioGroup = new AudioSourceGroup(
            FactoryProvider.SettingsManager,
            [.. Bones.GetComponentsInChildren<SoundSource>(includeInactive: true).Select(source => new AudioSourceIW(source))]);
    }

    /// <summary>For a boss, which nobody builds: it is complete at once, and unfolds.</summary>
    public void ActivateAsBoss()
    {
        BuildableState = BuildableState.Completed;
        SetHealthToMax();
        OnShipCompleted();
    }

    public override void DisableMovement()
    {
        base.DisableMovement();
        _isWaitingForUnfurl = false;
    }

    protected override void OnShipCompleted()
    {
        HasUnfurled = false;
        _isWaitingForUnfurl = true;
        ShowBones(true);
    }

    protected virtual void OnUnfurled() => base.OnShipCompleted();

    protected virtual void ShowBones(bool areShown) => Bones.IsActive = areShown;

    protected override void Deactivate()
    {
        ShowBones(false);
        base.Deactivate();
    }

    protected override void OnGone()
    {
        base.OnGone();
        _unfurlAudioGroup?.DisposeManagedState();
    }

    private void OnUnfurlDone(object? sender, EventArgs e)
    {
        if (!_isWaitingForUnfurl)
            return;

        _isWaitingForUnfurl = false;
        HasUnfurled = true;
        OnUnfurled();
    }
}

/// <summary>The ultra among the ships that a factory builds.</summary>
public class ArchonBattleshipController(ShipSettings settings) : UnfurlingShipController(settings);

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
        box.IsTrigger = true;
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
