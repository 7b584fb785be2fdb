using System.Numerics;
using Ironwake.Effects;
using Ironwake.Engine;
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

    protected BroadcastingAnimationController UnfurlAnimation { get; private set; } = null!;

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);
        UnfurlAnimation = Bones.GetRequiredComponent<BroadcastingAnimationController>();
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
        Bones.IsActive = true;
    }

    protected virtual void OnUnfurled() => base.OnShipCompleted();

    protected override void Deactivate()
    {
        Bones.IsActive = false;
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
