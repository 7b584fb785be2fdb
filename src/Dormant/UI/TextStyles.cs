using Ironwake.Engine.Text;

namespace Ironwake.UI;

/// <summary>How text is set on developers' panels and in tests.</summary>
internal static class TextStyles
{
    /// <summary>For titles in capitals.</summary>
    public static readonly TextStyle Title = new()
    {
        Font = Font.Bold,
        Size = 44,
        LetterSpacing = 4,
        Vertical = VerticalAlignment.Middle,
    };

    /// <summary>For the name of a thing or a part of a screen.</summary>
    public static readonly TextStyle Heading = new() { Font = Font.Bold, Size = 28, Vertical = VerticalAlignment.Middle };

    public static readonly TextStyle Body = new() { Size = 20, Vertical = VerticalAlignment.Middle };

    /// <summary>For what stands on a control: in its middle, smaller where it would not fit.</summary>
    public static readonly TextStyle Control = new()
    {
        Font = Font.SemiBold,
        Size = 20,
        LetterSpacing = 0.6f,
        Horizontal = HorizontalAlignment.Centre,
        Vertical = VerticalAlignment.Middle,
        HasBestFit = true,
        SmallestSize = 12,
        LargestSize = 20,
    };
}
