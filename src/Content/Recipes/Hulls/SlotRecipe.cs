/*
 * Builds the object tree of one slot: the slot component at the root, and below it the placement
 * point, the marker with its tap area, and the signs for a placed building and for boosts. The
 * marker follows the slot's building through a change event. The other signs are built inactive
 * and only wait here to be switched on; the ring of light plays by itself once its object is
 * enabled.
 */
using System.Numerics;
using Ironwake.Cruisers.Slots;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Physics;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>Builds a place for a building, with the signs that the player sees there.</summary>
internal static class SlotRecipe
{
    private const float MarkerSizeInM = 1.7f;
    private const float BeaconHeightInM = 6;

    private static readonly Colour Inviting = Colour.FromHex("#fff1cf");
    private static readonly Colour Boosted = Colour.FromHex("#ffb640");

    /// <summary>A ring of light that runs out from the new building.</summary>
    public static readonly ParticleSettings Placed = new()
    {
        DurationInS = 0.7f,
        PlaysWhenEnabled = true,
        Bursts = [new ParticleBurst(0, 1), new ParticleBurst(0.15f, 1)],
        LifetimeInS = 0.5f,
        SizeInM = 4,
        SizeOverLifetime = new Curve(0.2f, 1),
        Colour = Inviting,
        ColourOverLifetime = Gradient.FadeOut,
        Picture = SoftShape.Ring,
        Blend = BlendMode.Additive,
        IsInWorldSpace = false,
    };

    public static SceneObject Build(SlotSettings settings, Vector2 position)
    {
        SceneObject slot = new($"{settings.Type} {settings.Index}");
        slot.Transform.LocalPosition = new Vector3(position, 0);
        Slot place = slot.AddComponent(new Slot(settings));

        // Lies at the slot's own origin, the same point on which the marker's lower edge rests.
        slot.AddChild("BuildingPlacementPoint");
        AddImage(slot, place);
        AddBoostFeedback(slot);
        return slot;
    }

    private static void AddImage(SceneObject slot, Slot place)
    {
        // Raised by half its size, 0.85 m, so that the marker stands on the slot instead of being
        // centred on it.
        SceneObject image = slot.AddChild("SlotImage", new Vector2(0, MarkerSizeInM / 2));
        SpriteRenderer sign = AddSign(image, "Slots/Marker", Inviting);
        // Only while the marker is shown does the place stand between the pointer and the hull.
        image.Layer = PhysicsLayers.SIGNS;
        BoxShape area = image.AddComponent(new BoxShape(new Vector2(MarkerSizeInM)));
        // Runs on changes only, so what is set above must already fit a free place. The handler
        // ignores the event's values and asks the slot itself.
        place.Building.ValueChanged += (_, _) => ShowWhetherFree();

        // A tap on a taken place is meant for what stands there.
        void ShowWhetherFree()
        {
            sign.Sprite = Pictures.Find(place.IsFree ? "Slots/Marker" : "Slots/Taken");
            area.IsEnabled = place.IsFree;
        }

        // Switched off before the particle system is added, since that plays as soon as it is
        // enabled.
        SceneObject placed = image.AddChild("BuildingPlacedFeedback");
        placed.IsActive = false;
        placed.AddComponent(new ParticleSystem(Placed) { SortingLayer = SortingLayers.SIGNS });

        // Measured from the marker's middle: (6 + 1.7) / 2 = 3.85 m up, so a beacon 6 m high
        // begins at 0.85 m, just at the marker's upper edge.
        SceneObject beacon = image.AddChild("BuildingPlacementBeacon", new Vector2(0, (BeaconHeightInM + MarkerSizeInM) / 2));
        beacon.IsActive = false;
        AddSign(beacon, "Slots/Beacon", Inviting);
    }

    private static void AddBoostFeedback(SceneObject slot)
    {
        // Half of it down and half up puts the two chevrons of the double boost 0.35 m apart, with
        // their middle where the single one lies.
        const float ChevronHeight = 0.35f;
        SceneObject feedback = slot.AddChild("BoostFeedback", new Vector2(0, -0.3f));
        SceneObject single = feedback.AddChild("SingleBoostEffect");
        single.IsActive = false;
        AddSign(single, "Slots/Boost", Boosted);

        SceneObject twofold = feedback.AddChild("DoubleBoostEffect");
        twofold.IsActive = false;
        AddSign(twofold.AddChild("Lower", new Vector2(0, -ChevronHeight / 2)), "Slots/Boost", Boosted);
        AddSign(twofold.AddChild("Upper", new Vector2(0, ChevronHeight / 2)), "Slots/Boost", Boosted);
    }

    private static SpriteRenderer AddSign(SceneObject carrier, string picture, Colour colour) =>
        carrier.AddComponent(new SpriteRenderer(Pictures.Find(picture))
        {
            Tint = colour,
            SortingLayer = SortingLayers.SIGNS,
        });
}
