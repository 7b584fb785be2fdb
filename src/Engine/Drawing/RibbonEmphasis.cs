namespace Ironwake.Engine.Drawing;

/// <summary>What keeps a trail or a line in sight from afar, and before any background. The default adds nothing.</summary>
/// <param name="LeastWidthInPixels">Of its beginning; the rest is widened in proportion.</param>
/// <param name="Rim">The colour of a thin edge on both sides.</param>
public readonly record struct RibbonEmphasis(float LeastWidthInPixels, Colour Rim);
