using System.Numerics;

namespace Ironwake.Tutorial.Highlighting;

/// <summary>Where on the screen the highlighted thing is, border included, in pixels from the lower left.</summary>
public sealed record HighlightArgs(Vector2 CenterPosition, Vector2 BottomLeftPosition, Vector2 Size);
