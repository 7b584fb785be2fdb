using System.Numerics;
using Ironwake.Engine.Physics;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Units.Aircraft;

// How it falls when it is shot down.
public abstract partial class AircraftController
{
    private const float ON_DEATH_GRAVITY_SCALE = 0.4f;
    private const float ON_DEATH_ANGULAR_IMPULSE = 0.5f;

    /// <summary>Out of sight, while the smoke of its fall clears.</summary>
    private const float SEABED_SAFE_POSITION_Y = -40;

    public event EventHandler? HitSeabed;

    /// <summary>Its wreck waits there until it can be built again.</summary>
    public bool IsOnSeabed { get; private set; }

    protected override bool ShowSmokeWhenDestroyed => true;

    protected override bool ShouldShowDeathEffects => base.ShouldShowDeathEffects && !IsInKamikazeMode;

    public void OnHitSeabed()
    {
        if (IsOnSeabed || !IsDestroyed)
            return;

        IsOnSeabed = true;
        HitSeabed?.Invoke(this, EventArgs.Empty);
        Body.IsKinematic = true;
        Body.Velocity = Vector2.Zero;
        Body.AngularVelocity = 0;
        Body.Position = Body.Position with { Y = SEABED_SAFE_POSITION_Y };
        _aircraftTrail.Clear();
        int life = Life;
        FactoryProvider.DeferrerProvider.Deferrer.Defer(() => RemoveWreck(life), AircraftSettings.SeabedParkTimeInS);
    }

    protected override void ShowDeathEffects()
    {
        HealthBar.SceneObject.IsActive = false;
        Body.IsKinematic = false;
        Body.GravityScale = ON_DEATH_GRAVITY_SCALE;
        Body.Velocity = Velocity;
        Body.AddAngularImpulse(ON_DEATH_ANGULAR_IMPULSE);
    }

    private void RemoveWreck(int life)
    {
        // It may have been cleared away and built anew meanwhile.
        if (life == Life)
            RemoveFromScene();
    }
}
