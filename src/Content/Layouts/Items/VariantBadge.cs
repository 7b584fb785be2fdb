using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Items;

/// <summary>The sign of a variant's kind, at the rim of its thing's picture.</summary>
internal static class VariantBadge
{
    public const float TileSize = 48;

    public static Image AddTo(SceneComponent picture, float size = TileSize) =>
        picture.AddImage("VariantIcon").Pin(Anchor.BottomRight, new Vector2(Theme.SmallGap, 0), new Vector2(size));
}
