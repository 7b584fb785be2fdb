namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>What the beam of an ion cannon needs to know.</summary>
public interface IIonTurretStats : ITurretStats
{
    float DamagePerS { get; }

    float BeamWidthM { get; }

    float PenetrationDistanceM { get; }

    float FiringDurationInS { get; }

    float CooldownInS { get; }

    IonBeamForwardAxis ForwardAxis { get; }

    bool AllowFriendlyFire { get; }

    bool RenderLineToFirstHitOnly { get; }
}
