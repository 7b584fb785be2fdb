using System.Numerics;
using Ironwake.Engine;

namespace Ironwake.Content.Recipes;

/// <summary>A part of a hull, building or unit that can be hit, measured like everything in its row.</summary>
public sealed record BoxRow(float FromXInM, float ToXInM, float FromYInM, float ToYInM)
{
    /// <param name="origin">From where the row measures.</param>
    public Rect FindArea(Vector2 origin) =>
        Rect.FromCorners(origin + new Vector2(FromXInM, FromYInM), origin + new Vector2(ToXInM, ToYInM));
}
