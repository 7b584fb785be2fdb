using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>How high fog must stand along a hull to hide it, with its masts and all that can be built on it.</summary>
internal sealed class FogOutline(HullRow row, PaintedSprite silhouette)
{
    private const float MarginInM = 1.2f;

    /// <summary>So far beyond the ends of the hull it has sunk to the water.</summary>
    private const float ReachInM = 11;

    private readonly float _heightInM = MarginInM + row.Slots
        .Select(slot => SlotFootprints.FindArea(slot.Type, new Vector2(slot.XInM, slot.YInM)).Max.Y)
        .Append(silhouette.Size.Y - row.DraughtInM)
        .Max();

    /// <summary>From the hull's middle to either of its ends.</summary>
    public float HalfHullInM { get; } = silhouette.Size.X / 2;

    /// <summary>The water's surface in the hull's own frame.</summary>
    public float Waterline { get; } = row.FindPlace(0, 0).Y;

    /// <summary>All that it hides, from the keel up, in the hull's own frame.</summary>
    public Rect Room => Rect.FromCorners(
        row.FindPlace(-HalfHullInM - MarginInM, -row.DraughtInM), row.FindPlace(HalfHullInM + MarginInM, _heightInM));

    /// <summary>Above the water. It is a dome, as hulls are highest near the middle.</summary>
    public float HeightAt(float xInM) =>
        _heightInM * MathF.Sqrt(MathF.Max(0, MathF.Cos(MathF.PI / 2 * xInM / (HalfHullInM + ReachInM))));
}
