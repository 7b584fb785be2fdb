/*
 * Defines how each kind of variant changes a building or unit, with a general template for each
 * kind and exceptions for certain buildables. GetVariantTemplate tries the exception first and
 * then the general template. An exception replaces the general template as a whole and nothing is
 * merged, so it has to repeat each value it wants to keep. BuildVariantTemplates fills the general
 * table, then creates the table of exceptions and adds to it through Override.
 */
using Ironwake.Buildables.Variants;
using static Ironwake.Data.Static.VariantTypes;
using static Ironwake.Buildables.Variants.ParentBuildable;

namespace Ironwake.Data.Static;

public static partial class StaticData
{
    /// <summary>
    /// A field of its own, because Override has to add to it while the public property hands it out
    /// as read-only. It is null until BuildVariantTemplates creates it.
    /// </summary>
    private static Dictionary<(string Type, string BuildableName), VariantTypeTemplate>? _variantOverrides;

    /// <summary>What each kind of variant changes.</summary>
    public static IReadOnlyDictionary<string, VariantTypeTemplate> VariantTemplates
    {
        get => Built(field);
        private set;
    }

    /// <summary>The buildings and units for which a kind of variant changes something else.</summary>
    public static IReadOnlyDictionary<(string Type, string BuildableName), VariantTypeTemplate> VariantOverrides =>
        Built(_variantOverrides);

    /// <summary>
    /// Looks only at the general templates. That is enough, since every kind with an exception has
    /// a general template too, so a true here means that GetVariantTemplate won't throw for that
    /// kind.
    /// </summary>
    public static bool HasVariantTemplate(string variantType) => VariantTemplates.ContainsKey(variantType);

    /// <param name="buildableName">The template name of the building or unit, if the answer is for one.</param>
    public static VariantTypeTemplate GetVariantTemplate(string variantType, string? buildableName = null)
    {
        // The name has to equal the ParentBuildable's own text, letter case included, because the
        // keys are made with ToString. A name without an exception isn't an error: (Hardened,
        // "StratBomber") finds nothing here and falls through to the general Hardened template.
        if (buildableName is not null
            && VariantOverrides.TryGetValue((variantType, buildableName), out VariantTypeTemplate? exception))
        {
            return exception;
        }

        // An unknown kind throws here rather than giving a neutral template, so a mistyped name
        // shows up at once.
        return VariantTemplates.TryGetValue(variantType, out VariantTypeTemplate? template)
            ? template
            : throw new ArgumentException(
                $"Unknown variant type: '{variantType}'. Add it to StaticData.VariantTemplates first.");
    }

    private static void BuildVariantTemplates()
    {
        // The key and the kind inside a template can differ: Striker carries Power, UltraHardened
        // carries Hardened and UltraRefined carries Refined. Look up by the key, and don't expect
        // the template to give that key back. More shots are paired with weaker ones: RapidFire
        // has 2 × 0.675 = 1.35 times the damage over time, and TripleShot 3 × 0.75 = 2.25 times
        // the damage per burst.
        VariantTemplates = new Dictionary<string, VariantTypeTemplate>
        {
            [QuickBuild] = new(QuickBuild, "IconQuickBuild")
            {
                HealthMultiplier = 0.6f,
                FireRateMultiplier = 0.6f,
                RangeMultiplier = 0.75f,
                AccuracyMultiplier = 0.9f,
                BuildTimeMultiplier = 0.5f,
            },
            [Robust] = new(Robust, "IconHealth")
            {
                HealthMultiplierBuilding = 4,
                HealthMultiplierUnit = 2,
                BuildTimeMultiplier = 1.25f,
            },
            [RapidFire] = new(RapidFire, "IconRapidfire")
            {
                FireRateMultiplier = 2,
                DamageMultiplier = 0.675f,
                BuildTimeMultiplier = 1.25f,
            },
            [Overclocked] = new(Overclocked, "IconOverclocked")
            {
                FireRateMultiplier = 2.25f,
                DamageMultiplier = 0.75f,
                VelocityMultiplier = 1.25f,
                BuildTimeMultiplier = 1.5f,
            },
            [Damaging] = new(Damaging, "IconDamageUp") { DamageMultiplier = 1.25f, BuildTimeMultiplier = 1.25f },
            [Striker] = new(Power, "IconDamageUp") { DamageMultiplier = 1.25f, BuildTimeMultiplier = 1.25f },
            [Power] = new(Power, "IconDamageUp") { DamageMultiplier = 1.25f, BuildTimeMultiplier = 1.25f },
            [LongRange] = new(LongRange, "IconLongRange")
            {
                RangeMultiplier = 1.5f,
                AccuracyMultiplier = 1.15f,
                BuildTimeMultiplier = 1.25f,
            },
            [Sniper] = new(Sniper, "IconSniper")
            {
                FireRateMultiplier = 0.75f,
                RangeMultiplier = 1.25f,
                DamageMultiplier = 1.3f,
                BuildTimeMultiplier = 1,
                PerfectAccuracy = true,
            },
            [Refined] = new(Refined, "IconUpgraded")
            {
                HealthMultiplier = 1.25f,
                FireRateMultiplier = 1.25f,
                RangeMultiplier = 1.25f,
                DamageMultiplier = 1.25f,
                AccuracyMultiplier = 1.15f,
                ShieldRechargeRateMultiplier = 1.25f,
                ShieldHealthMultiplier = 1.25f,
                BuildTimeMultiplier = 1.5f,
            },
            [DoubleShot] = new(DoubleShot, "IconDoubleShot")
            {
                BurstFireRateMultiplier = 1.5f,
                DamageMultiplier = 0.667f,
                BurstSizeMultiplier = 2,
                BuildTimeMultiplier = 1.25f,
            },
            [TripleShot] = new(TripleShot, "IconTripleShot")
            {
                FireRateMultiplier = 0.75f,
                BurstFireRateMultiplier = 1.5f,
                DamageMultiplier = 0.75f,
                BurstSizeMultiplier = 3,
                BuildTimeMultiplier = 1.5f,
            },
            [Hardened] = new(Hardened, "IconArmored")
            {
                HealthMultiplierBuilding = 3,
                HealthMultiplierUnit = 1.5f,
                DamageReduction = 0.25f,
                AoeDamageReduction = 0.35f,
                ImmuneWhileBuilding = true,
                BuildTimeMultiplier = 1.5f,
            },
            [Ultra] = new(Ultra, "IconUltra")
            {
                HealthMultiplier = 1.25f,
                FireRateMultiplier = 1.75f,
                RangeMultiplier = 1.5f,
                DamageMultiplier = 1.75f,
                AccuracyMultiplier = 1.25f,
                ShieldRechargeRateMultiplier = 1.25f,
                ShieldHealthMultiplier = 1.25f,
                DamageReduction = 0.25f,
                BuildTimeMultiplier = 2,
            },
            [UltraHardened] = new(Hardened, "IconArmored")
            {
                HealthMultiplierBuilding = 3,
                HealthMultiplierUnit = 1.5f,
                AoeDamageReduction = 0.35f,
                ImmuneWhileBuilding = true,
                BuildTimeMultiplier = 1.125f,
            },
            [UltraRefined] = new(Refined, "IconUpgraded")
            {
                HealthMultiplier = 1.25f,
                FireRateMultiplier = 1.225f,
                RangeMultiplier = 1.25f,
                DamageMultiplier = 1.225f,
                AccuracyMultiplier = 1.25f,
                BuildTimeMultiplier = 1.25f,
            },
        };

        // Has to come before the first call of Override, which adds to this dictionary without a
        // check. Starting from an empty one also lets the build run again without meeting its own
        // keys.
        _variantOverrides = [];
        // Swaps the values for fire, range and shields for a boost of 1.2, and keeps the general
        // health, damage reduction and build time.
        Override(Ultra, [LocalBooster], new(Ultra)
        {
            HealthMultiplier = 1.25f,
            DamageReduction = 0.25f,
            BoostMultiplier = 1.2f,
            BuildTimeMultiplier = 2,
        });
        Override(Refined, [LocalBooster], new(Refined)
        {
            HealthMultiplier = 1.25f,
            BoostMultiplier = 1.1f,
            BuildTimeMultiplier = 1.5f,
        });
        // These two get no faster burst. Their fire rate is cut instead, so that two shots at
        // 0.667 damage and 0.667 rate come to about 0.89 of the normal damage over time.
        Override(DoubleShot, [BlastVLS, FirecrackerVLS], new(DoubleShot)
        {
            FireRateMultiplier = 0.667f,
            DamageMultiplier = 0.667f,
            BurstSizeMultiplier = 2,
            BuildTimeMultiplier = 1.25f,
        });
        // Works like the exception above: the rate falls to 0.5 where the general template has
        // 0.75, and 3 × 0.75 × 0.5 gives 1.125 times the normal damage over time.
        Override(TripleShot, [BlastVLS, FirecrackerVLS], new(TripleShot)
        {
            FireRateMultiplier = 0.5f,
            DamageMultiplier = 0.75f,
            BurstSizeMultiplier = 3,
            BuildTimeMultiplier = 1.5f,
        });
        // Leaves out fire rate, range and accuracy and raises velocity instead; health, damage,
        // damage reduction and build time equal the general Ultra values.
        Override(Ultra, [Bomber, StratBomber], new(Ultra)
        {
            HealthMultiplier = 1.25f,
            DamageMultiplier = 1.75f,
            DamageReduction = 0.25f,
            VelocityMultiplier = 1.5f,
            BuildTimeMultiplier = 2,
        });
        Override(Refined, [Bomber, StratBomber], new(Refined)
        {
            HealthMultiplier = 1.25f,
            DamageMultiplier = 1.25f,
            VelocityMultiplier = 1.25f,
            BuildTimeMultiplier = 1.5f,
        });
        // Has the same values as the general template except that HealthMultiplierBuilding is left
        // out, as a bomber is a unit. StratBomber isn't listed and takes the general template.
        Override(Hardened, [Bomber], new(Hardened)
        {
            HealthMultiplierUnit = 1.5f,
            DamageReduction = 0.25f,
            AoeDamageReduction = 0.35f,
            ImmuneWhileBuilding = true,
            BuildTimeMultiplier = 1.5f,
        });
        // Filed under UltraRefined although the template says Refined, like the general one. It
        // gives more drones and less area damage, and no extra health, because the general 1.25
        // isn't repeated here.
        Override(UltraRefined, [Ultralisk], new(Refined)
        {
            AoeDamageReduction = 0.25f,
            DronesProvidedMultiplier = 1.5f,
            BuildTimeMultiplier = 1.25f,
        });
        Override(Refined, [ShieldGenerator], new(Refined)
        {
            HealthMultiplier = 1.25f,
            ShieldRechargeRateMultiplier = 1.25f,
            ShieldHealthMultiplier = 1.25f,
            BuildTimeMultiplier = 1.5f,
        });
        // Both shield values rise to 1.75, where the general Ultra has 1.25, in place of the
        // weapon values that are left out.
        Override(Ultra, [ShieldGenerator], new(Ultra)
        {
            HealthMultiplier = 1.25f,
            ShieldRechargeRateMultiplier = 1.75f,
            ShieldHealthMultiplier = 1.75f,
            DamageReduction = 0.25f,
            BuildTimeMultiplier = 2,
        });
        // The general UltraRefined has no shield values at all, so this exception is what gives
        // the shield its 1.25.
        Override(UltraRefined, [GlobeShield], new(Refined)
        {
            HealthMultiplier = 1.25f,
            ShieldRechargeRateMultiplier = 1.25f,
            ShieldHealthMultiplier = 1.25f,
            BuildTimeMultiplier = 1.25f,
        });
        // Uses the milder numbers of UltraHardened: no general damage reduction, and a build time
        // of 1.125 instead of 1.5.
        Override(Hardened, [Broadsword, Mannowar], new(Hardened)
        {
            HealthMultiplierUnit = 1.5f,
            AoeDamageReduction = 0.35f,
            ImmuneWhileBuilding = true,
            BuildTimeMultiplier = 1.125f,
        });
        // Repeats the values of the general UltraRefined, so for these two units Refined and
        // UltraRefined have the same effect. A change to one doesn't carry over to the other.
        Override(Refined, [Broadsword, Mannowar], new(Refined)
        {
            HealthMultiplier = 1.25f,
            FireRateMultiplier = 1.225f,
            RangeMultiplier = 1.25f,
            DamageMultiplier = 1.225f,
            AccuracyMultiplier = 1.25f,
            BuildTimeMultiplier = 1.25f,
        });
    }

    /// <summary>
    /// Files one template under each of the buildables, which then share the same object.
    /// </summary>
    private static void Override(string type, ReadOnlySpan<ParentBuildable> buildables, VariantTypeTemplate template)
    {
        // Add throws if a pair of kind and buildable is already there, so a second exception for
        // the same pair stops the build instead of silently replacing the first.
        foreach (ParentBuildable buildable in buildables)
            _variantOverrides!.Add((type, buildable.ToString()), template);
    }
}
