/*
 * Draws the lit windows of a hull in one renderer, each as a solid pane with an additive halo over
 * it. The places come from the hull row's lamp lines once, at construction, and stay in the hull's
 * local space; each draw carries them along with the current transform. Which windows are dark
 * follows from the clock and the index alone, so nothing is stored between frames.
 */
using System.Numerics;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>The lit windows of a hull, too many to give each an object. Now and then somebody switches one off.</summary>
internal sealed class Lamps(HullRow hull) : Renderer
{
    private const float SwitchingIntervalInS = 5;
    private const int WindowsPerDarkOne = 23;

    /// <summary>Keeps the darkness from running along the hull window by window.</summary>
    private const int Scatter = 7;

    private static readonly Vector2 WindowSize = new(0.14f, 0.09f);
    private static readonly Vector2 HaloSize = WindowSize * 6;
    private static readonly Colour Halo = EffectColours.Lamplight.WithAlpha(0.2f);
    private static readonly Vector2 LargestHull = new(36, 26);

    private readonly Vector2[] _windows =
    [
        .. hull.Lamps.SelectMany(
            line => Enumerable.Range(0, line.Count).Select(i => hull.FindPlace(line.XInM + i * line.SpacingInM, line.YInM))),
    ];

    public override Rect Bounds => Rect.FromCentre(Transform.Position2D, LargestHull);

    protected override void Draw(DrawList list)
    {
        TextureRegion pane = SoftShapes.Region(SoftShape.Solid);
        TextureRegion glow = SoftShapes.Region(SoftShape.Glow);
        Matrix3x2 toWorld = Transform.LocalToWorld;
        int switchings = (int)(GameHost.Current.Clock.Time / SwitchingIntervalInS);

        for (int i = 0; i < _windows.Length; i++)
        {
            // One window in 23 is dark, and each switching picks another: first 0, then 13 (13 * 7
            // + 1 = 4 * 23), then 3 (3 * 7 + 2 = 23). As 7 and 23 share no factor, all have their
            // turn.
            if ((i * Scatter + switchings) % WindowsPerDarkOne == 0)
                continue;

            list.AddQuad(pane, Rect.FromCentre(_windows[i], WindowSize), toWorld, EffectColours.Lamplight);
            list.AddQuad(glow, Rect.FromCentre(_windows[i], HaloSize), toWorld, Halo, BlendMode.Additive);
        }
    }
}
