/*
 * Turns SVG text into a sprite in two stages. The constructor reads just the root element to learn
 * the size, so layout can use it at once; the full parse waits in a lazy field until the first
 * paint. Failures at either stage are logged rather than thrown, and leave a null picture, for
 * which painting draws a placeholder.
 */
using System.Globalization;
using System.Numerics;
using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace Ironwake.Engine.Drawing.Pictures;

/// <summary>
/// A vector picture. Its size comes from the view box at 100 units to the metre, without drawing it. One that is
/// missing or broken is a line in the log and a placeholder of a metre.
/// </summary>
public sealed class SvgSprite : PaintedSprite
{
    public const float UnitsPerMetre = 100;

    /// <summary>
    /// Null inside means unreadable or empty. The outcome is kept, so a broken picture is parsed
    /// and logged once, not at each paint.
    /// </summary>
    private readonly Lazy<SKPicture?> _picture;

    /// <param name="svg">The text of the picture.</param>
    /// <param name="pivot">See <see cref="Sprite.Pivot"/>; the centre if missing.</param>
    public SvgSprite(string name, string svg, Vector2? pivot = null) : base(name)
    {
        Pivot = pivot ?? new Vector2(0.5f, 0.5f);
        // Stands if ReadSize throws below, so that the placeholder has a size.
        Size = Vector2.One;
        try
        {
            Size = ReadSize(svg);
            _picture = new Lazy<SKPicture?>(() => Read(svg));
        }
        catch (Exception exception) when (exception is XmlException or FormatException)
        {
            Log.Error($"Picture {name} can't be read: {exception.Message}");
            _picture = new Lazy<SKPicture?>((SKPicture?)null);
        }
    }

    public override Vector2 Size { get; }

    public override Vector2 Pivot { get; }

    public static SvgSprite FromFile(string path)
    {
        string name = Path.GetFileNameWithoutExtension(path);
        try
        {
            return new SvgSprite(name, File.ReadAllText(path));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return Missing(name, exception.Message);
        }
    }

    /// <summary>A placeholder for a picture that isn't there, with a line in the log.</summary>
    public static SvgSprite Missing(string name, string reason)
    {
        Log.Error($"Picture {name} is missing: {reason}");
        return new SvgSprite(name);
    }

    protected internal override void Paint(SKCanvas canvas)
    {
        // If only the full parse failed, Size still holds what the root element gave, and the
        // placeholder fills that area.
        if (_picture.Value is not { } picture)
        {
            Placeholder.Paint(canvas, Size);
            return;
        }

        SKRect area = picture.CullRect;
        // The later call acts on the points first: the picture's corner moves to the origin, then
        // its extent is stretched to Size.
        canvas.Scale(Size.X / area.Width, Size.Y / area.Height);
        canvas.Translate(-area.Left, -area.Top);
        canvas.DrawPicture(picture);
    }

    private SvgSprite(string name) : base(name)
    {
        Pivot = new Vector2(0.5f, 0.5f);
        Size = Vector2.One;
        _picture = new Lazy<SKPicture?>((SKPicture?)null);
    }

    private static Vector2 ReadSize(string svg)
    {
        // A DOCTYPE would throw under the default settings; here it is skipped, and nothing
        // external is fetched.
        XmlReaderSettings settings = new() { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null };
        using XmlReader reader = XmlReader.Create(new StringReader(svg), settings);
        reader.MoveToContent();
        if (reader.LocalName != "svg")
            throw new FormatException($"it begins with <{reader.LocalName}>");

        Vector2 units = reader.GetAttribute("viewBox") is { } viewBox
            ? ReadViewBox(viewBox)
            : new Vector2(ReadLength(reader.GetAttribute("width")), ReadLength(reader.GetAttribute("height")));
        // Negated so that NaN, which fails every comparison, is refused too.
        if (!(units.X > 0 && units.Y > 0 && float.IsFinite(units.X) && float.IsFinite(units.Y)))
            throw new FormatException("it has no size");
        // A view box of "0 0 200 50" gives 2 by 0.5 metres.
        return units / UnitsPerMetre;
    }

    private static Vector2 ReadViewBox(string text)
    {
        string[] numbers = text.Split([' ', ',', '\t', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries);
        if (numbers.Length != 4)
            throw new FormatException($"its view box is \"{text}\"");
        // Only width and height count here. A part that is no number throws FormatException, which
        // the constructor catches.
        return new Vector2(
            float.Parse(numbers[2], CultureInfo.InvariantCulture), float.Parse(numbers[3], CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// "64px" gives 64; a missing length or one such as "100%" gives 0, which ReadSize refuses.
    /// </summary>
    private static float ReadLength(string? text) =>
        float.TryParse(text?.Replace("px", ""), CultureInfo.InvariantCulture, out float length) ? length : 0;

    private SKPicture? Read(string text)
    {
        try
        {
            using SKSvg svg = new();
            if (svg.FromSvg(text) is { CullRect.IsEmpty: false } picture)
                return Copy(picture);
            Log.Error($"Picture {Name} is empty.");
        }
        catch (Exception exception)
        {
            // Catches everything, since this runs inside a paint, where an exception would also be
            // stored by the Lazy and thrown again each time.
            Log.Error($"Picture {Name} can't be read: {exception.Message}");
        }

        return null;
    }

    /// <summary>A picture that outlives the document from which it came.</summary>
    private static SKPicture Copy(SKPicture picture)
    {
        using SKPictureRecorder recorder = new();
        // Recording the same cull rectangle keeps the area by which Paint scales.
        recorder.BeginRecording(picture.CullRect).DrawPicture(picture);
        return recorder.EndRecording();
    }
}
