using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>How particles come and go over their lives, whatever their colour is.</summary>
internal static class Fades
{
    /// <summary>At full strength for most of its life.</summary>
    public static readonly Gradient Late = new(
        new GradientKey(0, Colour.White), new GradientKey(0.6f, Colour.White), new GradientKey(1, Colour.White.WithAlpha(0)));

    /// <param name="fullAt">The share of its life after which it begins to go.</param>
    public static Gradient InAndOut(float fullAt) => new(
        new GradientKey(0, Colour.White.WithAlpha(0)), new GradientKey(fullAt, Colour.White), new GradientKey(1, Colour.White.WithAlpha(0)));
}
