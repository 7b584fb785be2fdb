namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>The numbers of an ion cannon's barrel.</summary>
public sealed class IonTurretStats(IonTurretSettings template) : TurretStats(template), IIonTurretStats
{
    public float DamagePerS => IonSettings.DamagePerS;

    public float BeamWidthM => IonSettings.BeamWidthM;

    public float PenetrationDistanceM => IonSettings.PenetrationDistanceM;

    public float FiringDurationInS => IonSettings.FiringDurationInS;

    public float CooldownInS => IonSettings.CooldownInS;

    public IonBeamForwardAxis ForwardAxis => IonSettings.ForwardAxis;

    public bool AllowFriendlyFire => IonSettings.AllowFriendlyFire;

    public bool RenderLineToFirstHitOnly => IonSettings.RenderLineToFirstHitOnly;

    private IonTurretSettings IonSettings => (IonTurretSettings)Settings;
}
