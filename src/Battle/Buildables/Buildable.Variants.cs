using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.Localisation;

namespace Ironwake.Buildables;

// A variant has changed numbers and a name of its own. It lasts for one life.
public abstract partial class Buildable<TActivationArgs>
{
    public string Name { get; private set; } = "";

    public string Description { get; private set; } = "";

    /// <summary>The variant by its place in the catalogue, or -1.</summary>
    public int VariantIndex { get; set; } = VariantFeatureFlags.NoVariantIndex;

    /// <summary>One of the <see cref="VariantTypes"/>, or nothing if it is no variant.</summary>
    protected string? VariantType =>
        VariantIndex == VariantFeatureFlags.NoVariantIndex ? null : StaticData.Variants[VariantIndex].VariantNameStringKeyBase;

    /// <summary>Where the texts of its kind lie, before the name of the kind.</summary>
    protected virtual string TextKeyRoot => "Buildables/Units/";

    public void OverwriteComparableItem(string name, string description)
    {
        Name = name;
        Description = description;
    }

    /// <summary>Changes this life's numbers. Whoever has more of them changes those too.</summary>
    public virtual void ApplyVariantStats(StatVariant statVariant)
    {
        NumOfDronesRequired = Math.Max(1, NumOfDronesRequired + statVariant.DroneNum);
        BuildTimeInS += statVariant.BuildTime;

        _unboostedMaxHealth *= statVariant.MaxHealthMultiplier;
        UpdateMaxHealth();
        HealthTracker.OverrideHealth(MaxHealth);

        _immuneWhileBuilding |= statVariant.IsImmuneWhileBuilding;
        if (statVariant.DamageReduction > 0)
            DamageReductionMultiplier = 1 - statVariant.DamageReduction;
        if (statVariant.AoeDamageReduction > 0)
            AoeDamageReductionMultiplier = 1 - statVariant.AoeDamageReduction;
    }

    /// <summary>Makes this life one of a variant. A number that the catalogue doesn't know changes nothing.</summary>
    protected void BecomeVariant(int variantIndex)
    {
        if (!VariantCatalog.TryGetStats(variantIndex, out StatVariant? stats))
            return;

        VariantIndex = variantIndex;
        HealthBar.ShowVariant(VariantCatalog.GetSprite(variantIndex));

        VariantData variant = StaticData.Variants[variantIndex];
        OverwriteComparableItem(
            LocTableCache.GetCommon(variant.VariantNameStringKeyBase, Name),
            LocTableCache.GetCommon(variant.VariantDescriptionStringKeyBase, Description));
        ApplyVariantStats(stats);
    }

    /// <summary>Forgets what the last life changed. Whoever has more numbers resets those too.</summary>
    protected virtual void ResetToTemplate()
    {
        Color = Colour.Black;
        VariantIndex = VariantFeatureFlags.NoVariantIndex;
        HealthBar.ShowVariant(null);
        ReadTexts();
        TakeTemplateNumbers();
    }

    private void ReadTexts() => OverwriteComparableItem(
        LocTableCache.GetCommon($"{TextKeyRoot}{KeyName}Name", KeyName),
        LocTableCache.GetCommon($"{TextKeyRoot}{KeyName}Description", ""));
}
