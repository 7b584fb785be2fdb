using System.Globalization;
using System.Numerics;
using System.Xml;
using System.Xml.Linq;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Content.Recipes.Captains;

/// <summary>One movable part of a captain.</summary>
/// <param name="Picture">Its pivot is the joint.</param>
/// <param name="Joint">In metres from the ground between the captain's feet.</param>
internal sealed record CaptainPart(Sprite Picture, Vector2 Joint);

/// <summary>
/// A captain's picture, taken apart. The captain stands on the origin and faces right. Each group at the top of the
/// file is a part that turns about its "data-joint"; the file's view says what the portrait shows.
/// </summary>
internal sealed class CaptainDrawing
{
    private const string ViewBox = "viewBox";
    private const string Red = "#c23b21";

    private readonly string _name;
    private readonly string _folder;
    private readonly XElement _svg = new("svg");
    private readonly Dictionary<string, CaptainPart>? _parts;

    public CaptainDrawing(string name, string folder = "Captains")
    {
        _name = name;
        _folder = folder;
        try
        {
            _svg = XElement.Load(Path.Combine(SpriteContent.Folder, folder, $"{name}.svg"));
            _parts = Find("g").ToDictionary(group => Read(group, "id"), CutOut);
            Portrait = FramePortrait();
        }
        catch (Exception exception) when (exception is IOException or XmlException)
        {
            Portrait = SvgSprite.Missing($"{folder}/{name}", exception.Message);
        }
    }

    /// <summary>Head and shoulders on a red circle.</summary>
    public Sprite Portrait { get; }

    /// <summary>A captain whose file can't be read is made of placeholders.</summary>
    public CaptainPart GetPart(string id) => _parts is null
        ? new CaptainPart(Portrait, Vector2.Zero)
        : _parts.GetValueOrDefault(id) ?? throw new InvalidDataException($"{_folder}/{_name}.svg has no group \"{id}\".");

    private SvgSprite FramePortrait()
    {
        float[] view = ReadNumbers(Find("view").FirstOrDefault(), ViewBox);
        float radius = view[2] / 2;
        string circle = FormattableString.Invariant($"circle cx='{view[0] + radius}' cy='{view[1] + radius}' r='{radius}'");
        XElement portrait = XElement.Parse(
            $"<svg xmlns='{_svg.Name.Namespace}'><clipPath id='frame'><{circle}/></clipPath><{circle} fill='{Red}' stroke='none'/></svg>");
        portrait.ReplaceAttributes(_svg.Attributes());
        portrait.SetAttributeValue(ViewBox, Read(Find("view").First(), ViewBox));
        portrait.Add(new XElement(_svg.Name.Namespace + "g", new XAttribute("clip-path", "url(#frame)"), Find("g")));
        return new SvgSprite(_name, portrait.ToString());
    }

    private CaptainPart CutOut(XElement group)
    {
        float[] view = ReadNumbers(_svg, ViewBox);
        Vector2 joint = new(ReadNumbers(group, "data-joint"));
        Vector2 pivot = new((joint.X - view[0]) / view[2], 1 - (joint.Y - view[1]) / view[3]);
        XElement alone = new(_svg.Name, _svg.Attributes(), group);
        return new CaptainPart(
            new SvgSprite($"{_name}/{Read(group, "id")}", alone.ToString(), pivot),
            new Vector2(joint.X, -joint.Y) / SvgSprite.UnitsPerMetre);
    }

    private IEnumerable<XElement> Find(string element) => _svg.Elements(_svg.Name.Namespace + element);

    private float[] ReadNumbers(XElement? element, string attribute) =>
        [.. Read(element, attribute).Split(' ').Select(number => float.Parse(number, CultureInfo.InvariantCulture))];

    private string Read(XElement? element, string attribute) =>
        element?.Attribute(attribute)?.Value
        ?? throw new InvalidDataException($"{_folder}/{_name}.svg: \"{attribute}\" is missing.");
}
