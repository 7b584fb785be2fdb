using System.Numerics;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Engine.Drawing;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Weapons;

/// <summary>The effects of one weapon, in its size and colour.</summary>
internal sealed class WeaponLooks(WeaponRow weapon)
{
    /// <summary>Lighter guns fire so fast that their smoke would hide them.</summary>
    private const float LeastFlashWithSmoke = 0.35f;

    private readonly Dictionary<BarrelRow, EffectRow> _flashes = [];

    public Colour BeamColour { get; } = weapon.Colour ?? Colour.FromHex(weapon.Kind == WeaponKind.Laser ? "#ff4a2a" : "#59a0ff");

    /// <summary>Fire and smoke at every muzzle of a gun. Tubes that take turns share one flash.</summary>
    public EffectRow FindFlash(BarrelRow barrel)
    {
        if (!_flashes.TryGetValue(barrel, out EffectRow? flash))
        {
            IReadOnlyList<Vector2> muzzles = weapon.Kind == WeaponKind.Shell ? barrel.MuzzlePlaces : [barrel.MuzzlePlaces.Middle()];
            _flashes[barrel] = flash = new EffectRow { Parts = [.. muzzles.SelectMany(FindFlashParts)] };
        }

        return flash;
    }

    /// <summary>The light at the muzzle while a beam lasts.</summary>
    public EffectRow BeamMuzzle => field ??= new EffectRow
    {
        Parts = [new EffectPart { Look = EffectLook.BeamGlow, Scale = BeamSize * 0.7f, Colour = BeamColour }],
    };

    public EffectRow BeamImpact => field ??= new EffectRow
    {
        Parts =
        [
            new EffectPart { Look = EffectLook.BeamSmoke },
            new EffectPart { Look = EffectLook.BeamGlow, Scale = BeamSize * 1.3f, Colour = BeamColour },
            new EffectPart { Look = EffectLook.BeamSparks, Scale = 1.3f, Colour = EffectColours.HotWhite, OtherColour = BeamColour },
        ],
    };

    /// <summary>What the muzzle of a beam throws off as long as the weapon works.</summary>
    public EffectPart ConstantSparks => field ??= new EffectPart
    {
        Look = EffectLook.BeamSparks, Scale = 0.8f, Amount = 0.3f, Colour = EffectColours.HotWhite, OtherColour = BeamColour,
    };

    public static EffectRow Steam { get; } = new()
    {
        Parts = [new EffectPart { Look = EffectLook.MuzzleSmoke, Scale = 0.7f, Amount = 2, Duration = 1.8f }],
    };

    public float BeamWidthInM => weapon.Ion?.BeamWidthM ?? weapon.BeamWidthInM;

    private float BeamSize => 0.5f + 3 * BeamWidthInM;

    private IEnumerable<EffectPart> FindFlashParts(Vector2 muzzle)
    {
        bool isFire = weapon.ProjectileType is not null && weapon.Colour is null;
        EffectPart star = new()
        {
            Look = EffectLook.MuzzleStar, XInM = muzzle.X, YInM = muzzle.Y, Scale = weapon.Flash, Colour = isFire ? null : BeamColour,
        };

        yield return star;
        if (!isFire)
        {
            yield return star with { Look = EffectLook.Plasma, Scale = weapon.Flash * 0.6f, Duration = 0.5f };
            yield break;
        }

        if (weapon.Flash >= LeastFlashWithSmoke)
            yield return star with { Look = EffectLook.MuzzleSmoke, Scale = weapon.Flash * 1.4f };
        yield return star with { Look = EffectLook.MuzzleFlash };
    }
}
