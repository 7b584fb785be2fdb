using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>The pictures of a hull, each with its pivot on the hull's middle. The cruiser and its wreck share them.</summary>
public sealed class HullLook(HullRow row)
{
    public PaintedSprite Silhouette { get; } = row.Additions is { } additions ? Stack(row, row.Picture, additions) : Stack(row, row.Picture);

    public Sprite? Lights { get; } = row.Lights is { } lights ? Stack(row, lights) : null;

    /// <summary>Lays pictures that are drawn for the same hull over each other.</summary>
    internal static PaintedSprite Stack(HullRow row, params string[] pictures)
    {
        PaintedSprite[] layers = [.. pictures.Select(Pictures.Find)];
        Vector2 keel = row.FindPlace(0, -row.DraughtInM);
        return new StackedSprite(-keel.Y, layers);
    }
}
