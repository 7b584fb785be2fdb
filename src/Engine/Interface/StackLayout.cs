using System.Numerics;

namespace Ironwake.Engine.Interface;

/// <summary>Places children one after the other, from the left or from the top.</summary>
public sealed class StackLayout : LayoutGroup
{
    public bool IsVertical { get; set; }

    /// <summary>The room between two children.</summary>
    public float Spacing { get; set; }

    /// <summary>Whether the children are made as wide as a vertical stack, or as high as a horizontal one.</summary>
    public bool FillsAcross { get; set; }

    /// <summary>Whether the children share the whole length in equal parts.</summary>
    public bool FillsAlong { get; set; }

    protected override Vector2 Arrange(List<RectTransform> items)
    {
        float gaps = Spacing * Math.Max(0, items.Count - 1);
        float share = (Along(InnerSize) - gaps) / Math.Max(1, items.Count);
        float length = gaps;
        float breadth = 0;
        foreach (RectTransform item in items)
        {
            length += FillsAlong ? share : Along(item.Size);
            breadth = Math.Max(breadth, Across(item.Size));
        }

        float at = Along(Align(Vector(length, 0)));
        foreach (RectTransform item in items)
        {
            float itemLength = FillsAlong ? share : Along(item.Size);
            float itemBreadth = FillsAcross ? Across(InnerSize) : Across(item.Size);
            Vector2 size = Vector(itemLength, itemBreadth);
            Put(item, Vector(at, Across(Align(size))), size);
            at += itemLength + Spacing;
        }

        return Vector(length, breadth);
    }

    protected override int GetSettingsHash() => HashCode.Combine(IsVertical, Spacing, FillsAcross, FillsAlong);

    private float Along(Vector2 size) => IsVertical ? size.Y : size.X;

    private float Across(Vector2 size) => IsVertical ? size.X : size.Y;

    private Vector2 Vector(float along, float across) => IsVertical ? new(across, along) : new(along, across);
}
