using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.UI;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Captains;

/// <summary>Builds those who sell things: figures like the captains, with a popper for when they are paid.</summary>
internal static class VendorRecipe
{
    private const string Folder = "Vendors";

    private static readonly Vector2 PopperPlace = new(0.5f, 1.3f);

    private static readonly ParticleSettings Confetti = new()
    {
        IsUnscaled = true,
        IsInWorldSpace = false,
        DurationInS = 0.2f,
        Bursts = [new ParticleBurst(0, 40), new ParticleBurst(0.15f, 24)],
        Shape = EmissionShape.Cone,
        DirectionInDegrees = 70,
        SpreadInDegrees = 70,
        LifetimeInS = new ValueRange(0.9f, 1.4f),
        SpeedInMPerS = new ValueRange(2.5f, 5.5f),
        SizeInM = new ValueRange(0.07f, 0.13f),
        SpinInDegreesPerS = new ValueRange(-400, 400),
        GravityScale = 0.45f,
        Drag = 1.2f,
    };

    /// <param name="drawing">A picture of Sprites/Vendors.</param>
    public static Animator AddTo(SceneObject vendor, string drawing)
    {
        SceneObject popper = vendor.AddChild("Popper", PopperPlace);
        PlayParticleOnAnimation particles = vendor.AddComponent(new PlayParticleOnAnimation
        {
            ParticleSystems = [AddConfetti("Coin", Theme.Gold), AddConfetti("Star", Theme.White)],
        });

        Animator animator = CaptainRecipe.AddFigure(vendor, new CaptainDrawing(drawing, Folder)).CreateAnimator(particles.PlayParticle);
        animator.AddTrigger(VendorTriggers.Select, CaptainMoods.Taunt);
        animator.AddTrigger(VendorTriggers.Buy, CaptainMoods.Happy);
        return vendor.AddComponent(animator);

        ParticleSystem AddConfetti(string icon, Colour colour) => popper.AddChild(icon).AddComponent(
            new ParticleSystem(Confetti with { Colour = colour }) { Sprite = Elements.Icon(icon), SortingLayer = SortingLayers.MARKERS });
    }
}
