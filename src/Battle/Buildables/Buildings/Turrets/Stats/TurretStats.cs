using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.Data.Static;

namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>The numbers by which one barrel fires, as they are in the present life of its owner.</summary>
public class TurretStats : ITurretStats
{
    private readonly TurretSettings _template;

    public TurretStats(TurretSettings template)
    {
        _template = template;
        Settings = template;
    }

    public virtual float FireRatePerS => Settings.FireRatePerS;

    public virtual float MeanFireRatePerS => FireRatePerS;

    public float RangeInM => Settings.RangeInM;

    public float MinRangeInM => Settings.MinRangeInM;

    public IReadOnlyList<TargetType> AttackCapabilities => Settings.AttackCapabilities;

    public float Accuracy => Settings.Accuracy;

    public float TurretRotateSpeedInDegrees => Settings.TurretRotateSpeedInDegrees;

    public virtual bool IsInBurst => false;

    public virtual int BurstSize => 1;

    public virtual float DurationInS => 1 / FireRatePerS;

    protected TurretSettings Settings { get; private set; }

    /// <summary>Begins a new life with what the designer set.</summary>
    public virtual void Initialise() => Settings = _template;

    /// <summary>Puts a variant on top of what the designer set, in place of an earlier one.</summary>
    public void ApplyVariantStats(StatVariant variant) => Settings = _template.With(variant);

    /// <summary>Puts changes on top of all that holds now.</summary>
    public void Improve(StatVariant changes) => Settings = Settings.With(changes);

    /// <summary>A sniper never strays, whatever its variant adds to the accuracy.</summary>
    public void ApplySniperAccuracy(int variantIndex)
    {
        if (IsSniperVariant(variantIndex))
            Settings = Settings with { Accuracy = 1 };
    }

    /// <summary>The weapon goes into action.</summary>
    public virtual void Begin() { }

    public virtual void MoveToNextDuration() { }

    public virtual void BreakOffBurst() { }

    private static bool IsSniperVariant(int variantIndex) =>
        VariantCatalog.IsSelectable(variantIndex) && StaticData.Variants[variantIndex].VariantNameStringKeyBase == VariantTypes.Sniper;
}
