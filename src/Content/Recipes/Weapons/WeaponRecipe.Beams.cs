using System.Numerics;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Sound;
using Ironwake.Projectiles.Beams;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Weapons;

public static partial class WeaponRecipe
{
    private const float FlapAngleInDegrees = -40;
    private const float FlapTimeInS = 0.3f;

    private const float BeamFogGlowInM = 4;

    private static readonly RibbonEmphasis BeamBody = new(LeastWidthInPixels: 6, SideLooks.Rim);
    private static readonly RibbonEmphasis BeamCore = new(LeastWidthInPixels: 2, Colour.Clear);
    private static readonly RibbonEmphasis BoltBody = new(LeastWidthInPixels: 4, SideLooks.Rim);

    private static LaserEmitter BuildLaser(SceneObject muzzle, WeaponLooks looks, SoundSource sound) => new()
    {
        Lines = AddBeamLines(muzzle, looks),
        LaserImpact = AddImpact(muzzle, looks),
        MuzzleEffect = muzzle.AddChild("LaserMuzzleEffect").AddEffectGroup(looks.BeamMuzzle),
        ConstantSparks = AddConstantSparks(muzzle, looks),
        SoundSource = sound,
    };

    private static IonBeamEmitter BuildIonBeam(SceneObject muzzle, WeaponLooks looks, SoundSource sound) => new()
    {
        Lines = AddBeamLines(muzzle, looks),
        BeamImpact = AddImpact(muzzle, looks),
        MuzzleEffect = muzzle.AddChild("LaserMuzzleEffect").AddEffectGroup(looks.BeamMuzzle),
        ConstantSparks = AddConstantSparks(muzzle, looks),
        SoundSource = sound,
    };

    private static LightningEmitter BuildLightning(SceneObject muzzle, WeaponLooks looks, SoundSource sound) => new()
    {
        LightningBolt = muzzle.AddComponent(new LightningBolt
        {
            Width = looks.BeamWidthInM, Glow = looks.BeamColour, Emphasis = BoltBody, SortingLayer = SortingLayers.PROJECTILES,
        }),
        ConstantSparks = AddConstantSparks(muzzle, looks),
        SoundSource = sound,
    };

    /// <summary>A haze, a body that keeps its colour before a bright sky, and a white-hot core.</summary>
    private static LineRenderer[] AddBeamLines(SceneObject muzzle, WeaponLooks looks)
    {
        return
        [
            AddLine(6, looks.BeamColour.WithAlpha(0.35f), BlendMode.Additive, order: 0),
            AddLine(2, looks.BeamColour, BlendMode.Normal, order: 1, BeamBody),
            AddLine(0.8f, Colour.White, BlendMode.Additive, order: 2, BeamCore),
        ];

        LineRenderer AddLine(float widths, Colour colour, BlendMode blend, int order, RibbonEmphasis emphasis = default) => muzzle.AddComponent(new LineRenderer
        {
            IsEnabled = false,
            StartWidth = widths * looks.BeamWidthInM,
            EndWidth = widths * looks.BeamWidthInM,
            Colours = new Gradient(colour, colour),
            Blend = blend,
            Emphasis = emphasis,
            SortingLayer = SortingLayers.PROJECTILES,
            SortingOrder = order,
        });
    }

    private static BroadcastingParticleSystem AddConstantSparks(SceneObject muzzle, WeaponLooks looks) =>
        muzzle.AddChild("ConstantSparks").AddParticles(looks.ConstantSparks.Settings, SortingLayers.PROJECTILES);

    private static LaserImpact AddImpact(SceneObject muzzle, WeaponLooks looks)
    {
        SceneObject impact = muzzle.AddChild("LaserImpact");
        impact.AddEffectGroup(looks.BeamImpact);
        FogGlow glow = impact.AddChild("FogGlow").AddComponent(new FogGlow(BeamFogGlowInM) { SortingLayer = SortingLayers.FOG + 1 });
        LaserImpact laserImpact = impact.AddComponent(new LaserImpact());
        laserImpact.Shown += glow.Shine;
        return laserImpact;
    }

    /// <summary>Adds a flap that is hinged at its fore end, and the steam that it lets out.</summary>
    private static void AddCooling(SceneObject barrel, PartRow row, int sortingLayer)
    {
        Vector2 middle = new(row.XInM, row.YInM);
        Vector2 toHinge = new(Pictures.Find(row.Picture).Size.X / 2, 0);
        SceneObject hinge = barrel.AddChild(row.Name, middle + toHinge);
        hinge.AddChild("Picture", -toHinge).AddSilhouette(row.Picture, sortingLayer);
        hinge.AddComponent(new Animator(
            new AnimationClip(LaserFlapController.CLOSED_STATE, FlapTimeInS, time => Open(1 - time)),
            new AnimationClip(LaserFlapController.OPENED_STATE, FlapTimeInS, Open)));

        SceneObject vent = barrel.AddChild("SmokeDischarge", middle);
        vent.Transform.LocalRotation = new Rotation(180 + FlapAngleInDegrees);
        barrel.AddComponent(new LaserCooldownEffectInitialiser
        {
            Flap = hinge.AddComponent(new LaserFlapController()),
            SmokeDischarge = vent.AddEffectGroup(WeaponLooks.Steam),
        });

        void Open(float share) => hinge.Transform.LocalRotation = new Rotation(FlapAngleInDegrees * Easing.InOut.Apply(share));
    }
}
