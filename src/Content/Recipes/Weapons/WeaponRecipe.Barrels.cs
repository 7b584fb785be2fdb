using System.Numerics;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Sound;
using Ironwake.Projectiles;
using Ironwake.UI.Sound;

namespace Ironwake.Content.Recipes.Weapons;

public static partial class WeaponRecipe
{
    private const float LongestRecoilInS = 0.7f;

    /// <summary>The share of a recoil in which the barrel flies back. It returns slowly.</summary>
    private const float KickShare = 0.12f;

    /// <summary>Adds a barrel alone, for a carrier that aims it and chooses its targets itself.</summary>
    /// <param name="origin">From where the row measures, in the carrier's frame.</param>
    public static BarrelController AddBarrel(this SceneObject carrier, WeaponRow weapon, BarrelRow row, Vector2 origin, int sortingLayer)
    {
        SceneObject barrel = carrier.AddChild("Barrel", origin + row.Place);
        barrel.Transform.LocalRotation = new Rotation(row.AngleInDegrees);

        SceneObject slide = barrel.AddChild("Slide");
        if (row.Picture is { } picture)
            slide.AddChild("Picture", row.PictureCentre).AddSilhouette(picture, sortingLayer);
        slide.AddLights(row.Lights, Vector2.Zero, sortingLayer);
        if (weapon.RecoilInM > 0)
            AddRecoil(barrel, slide.Transform, weapon);

        if (weapon.Flash > 0)
            barrel.AddChild("MuzzleFlash").AddEffectGroup(weapon.Looks.FindFlash(row));
        else
            barrel.AddChild("MuzzleFlash").AddComponent(new DummyParticleSystemGroupInitialiser());

        if (weapon.Flap is { } flap)
            AddCooling(barrel, flap, sortingLayer);
        foreach (Vector2 muzzle in row.MuzzlePlaces)
            AddMuzzle(barrel.AddChild("Muzzle", muzzle), weapon);

        return barrel.AddComponent(CreateBarrel(weapon, new BarrelSettings
        {
            Turret = weapon.Turret,
            Projectile = weapon.ProjectileStats,
            FiringSound = weapon.FiringSound,
            BoostTypes = weapon.BoostTypes,
            DelayInS = row.DelayInS,
        }));
    }

    private static BarrelController CreateBarrel(WeaponRow weapon, BarrelSettings settings) => weapon.Kind switch
    {
        WeaponKind.Shell => new ShellTurretBarrelController(settings),
        WeaponKind.Missile => new MissileBarrelController(settings),
        WeaponKind.SamMissile => new SamSiteBarrelController(settings),
        WeaponKind.SmartMissile when weapon.LaunchesAlongBarrel => new SmartMissileBarrelController(settings) { FixedFiringAngle = null },
        WeaponKind.SmartMissile => new SmartMissileBarrelController(settings),
        WeaponKind.Rocket => new RocketBarrelController(settings),
        WeaponKind.Laser => new LaserBarrelController(settings),
        WeaponKind.Ion => new IonBarrelController(settings),
        WeaponKind.Lightning => new LightningBarrelController(settings),
        WeaponKind.RocketHacker => new RocketHackerBarrelController(settings),
        _ => throw new ArgumentOutOfRangeException(nameof(weapon), weapon.Kind, null),
    };

    private static void AddMuzzle(SceneObject muzzle, WeaponRow weapon)
    {
        SoundKey firingSound = SoundKeys.Firing.FiringSoundToKey(weapon.FiringSound);
        SoundSource sound = muzzle.AddSound($"{firingSound.Type}/{firingSound.Name}");
        SoundClip? impactSound = weapon.ImpactSound is { } impact ? Sounds.Find(impact) : null;
        muzzle.AddComponent<SceneComponent>((weapon.Kind, weapon.ProjectileType) switch
        {
            (WeaponKind.Shell, { } type) => new ShellSpawner { ProjectileType = type, ImpactSound = impactSound },
            (WeaponKind.Missile or WeaponKind.SamMissile, { } type) => new MissileSpawner { ProjectileType = type, ImpactSound = impactSound },
            (WeaponKind.SmartMissile, { } type) => new SmartMissileSpawner { ProjectileType = type, ImpactSound = impactSound },
            (WeaponKind.Rocket, { } type) => new RocketSpawner { ProjectileType = type, ImpactSound = impactSound },
            (WeaponKind.Laser or WeaponKind.RocketHacker, _) => BuildLaser(muzzle, weapon.Looks, sound),
            (WeaponKind.Ion, _) => BuildIonBeam(muzzle, weapon.Looks, sound),
            (WeaponKind.Lightning, _) => BuildLightning(muzzle, weapon.Looks, sound),
            _ => throw new ArgumentOutOfRangeException(nameof(weapon), weapon.Kind, null),
        });
    }

    private static void AddRecoil(SceneObject barrel, Transform slide, WeaponRow weapon)
    {
        float fastestRate = weapon.Burst?.BurstFireRatePerS ?? weapon.Ramping?.MaxFireRatePerS ?? weapon.Turret.FireRatePerS;
        AnimationClip recoil = new(BarrelAnimation.BARREL_ANIMATION_STATE, MathF.Min(LongestRecoilInS, 1 / fastestRate), time =>
        {
            float back = time < KickShare ? time / KickShare : Easing.InOut.Apply((1 - time) / (1 - KickShare));
            slide.LocalPosition = new Vector3(-weapon.RecoilInM * back, 0, 0);
        });

        barrel.AddComponent(new Animator(recoil));
    }
}
