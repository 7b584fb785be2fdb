using System.Numerics;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Places children one after the other, from the left or from the top. Those with a <see cref="RectTransform.Growth"/>
/// share the room that the others leave.
/// </summary>
public sealed class StackLayout : LayoutGroup
{
    public bool IsVertical { get; set; }

    /// <summary>The room between two children.</summary>
    public float Spacing { get; set; }

    /// <summary>Whether the children are made as wide as a vertical stack, or as high as a horizontal one.</summary>
    public bool FillsAcross { get; set; }

    /// <summary>Whether the children share the whole length in equal parts.</summary>
    public bool FillsAlong { get; set; }

    protected internal override (bool Width, bool Height) Decides(RectTransform item) =>
        IsVertical ? (FillsAcross, GrowthOf(item) > 0) : (GrowthOf(item) > 0, FillsAcross);

    protected override Vector2 Arrange(List<RectTransform> items)
    {
        float length = Spacing * Math.Max(0, items.Count - 1);
        float breadth = 0;
        float growth = 0;
        foreach (RectTransform item in items)
        {
            length += GrowthOf(item) > 0 ? 0 : Along(item.Size);
            breadth = Math.Max(breadth, Across(item.Size));
            growth += GrowthOf(item);
        }

        float leftOver = growth > 0 ? Math.Max(0, Along(InnerSize) - length) : 0;
        length += leftOver;
        float at = Along(Align(Vector(length, 0)));
        foreach (RectTransform item in items)
        {
            float itemLength = GrowthOf(item) > 0 ? leftOver * GrowthOf(item) / growth : Along(item.Size);
            float itemBreadth = FillsAcross ? Across(InnerSize) : Across(item.Size);
            Vector2 size = Vector(itemLength, itemBreadth);
            Put(item, Vector(at, Across(Align(size))), size);
            at += itemLength + Spacing;
        }

        return Vector(length, breadth);
    }

    protected override int GetSettingsHash() => HashCode.Combine(IsVertical, Spacing, FillsAcross, FillsAlong);

    private float GrowthOf(RectTransform item) => FillsAlong ? 1 : item.Growth;

    private float Along(Vector2 size) => IsVertical ? size.Y : size.X;

    private float Across(Vector2 size) => IsVertical ? size.X : size.Y;

    private Vector2 Vector(float along, float across) => IsVertical ? new(across, along) : new(along, across);
}
