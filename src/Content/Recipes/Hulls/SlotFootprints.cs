using System.Numerics;
using Ironwake.Cruisers.Slots;
using Ironwake.Engine;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>The room that every hull leaves free above a slot, and that every building keeps to. Barrels may overhang.</summary>
public static class SlotFootprints
{
    /// <param name="foot">Where the building stands.</param>
    public static Rect FindArea(SlotType type, Vector2 foot)
    {
        Vector2 size = SizeOf(type);
        return new Rect(foot.X - size.X / 2, foot.Y, size.X, size.Y);
    }

    private static Vector2 SizeOf(SlotType type) => type switch
    {
        SlotType.Utility => new(1.9f, 2.2f),
        SlotType.Mast => new(1.3f, 1.8f),
        SlotType.Bow => new(2, 1.8f),
        SlotType.Platform => new(3.2f, 4),
        SlotType.Deck => new(1.7f, 1.7f),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
