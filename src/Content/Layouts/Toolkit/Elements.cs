using System.Numerics;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;
using Ironwake.UI;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>
/// The plain things of a screen. Like every builder of the toolkit, each adds a child that is named by its id, and returns it.
/// </summary>
internal static class Elements
{
    private const float SpinnerSpeed = 220;

    /// <summary>A text of a string table, which follows the language. It is as large as it needs to be, unless it is given a size.</summary>
    /// <param name="key">Nothing for a text that the controller writes.</param>
    public static Label AddText(this SceneComponent parent, string id, TextKey? key, TextStyle style)
    {
        SceneObject text = parent.SceneObject.AddChild(id);
        Label label = text.AddComponent(new Label("", style));
        text.AddComponent(new ContentFitter { FitsWidth = true, FitsHeight = true });
        text.AddComponent<LocalisationFontChanges>();
        if (key is { } known)
            text.AddComponent(new LocalisedText { Table = known.Table, Key = known.Key });
        return label;
    }

    /// <summary>A text that the controller writes.</summary>
    public static Label AddText(this SceneComponent parent, string id, TextStyle style) => parent.AddText(id, null, style);

    /// <param name="icon">The name of a white picture in Sprites/Icons.</param>
    public static Image AddIcon(this SceneComponent parent, string icon, float size = Theme.IconSize) =>
        parent.AddImage("Icon", Icon(icon)).Sized(size, size);

    public static Sprite Icon(string name) => Pictures.Find($"Icons/{name}");

    /// <summary>A rectangle with round corners that lets the pointer through.</summary>
    public static Image AddBox(this SceneComponent parent, string id, Colour colour) => parent.SceneObject.AddChild(id)
        .AddComponent(new Image { Colour = colour, CornerRadius = Theme.CornerRadius, TakesHits = false });

    public static Image AddCircle(this SceneComponent parent, string id, float diameter, Colour colour)
    {
        Image circle = parent.AddBox(id, colour).Sized(diameter, diameter);
        circle.CornerRadius = diameter / 2;
        return circle;
    }

    /// <summary>A ship's propeller that turns while the player waits.</summary>
    public static RectTransform AddSpinner(this SceneComponent parent, string id, float size = Theme.SmallButtonHeight)
    {
        RectTransform shaft = parent.AddRect(id).Sized(size, size);
        shaft.AddIcon("Propeller").Stretch().SceneObject.AddComponent(new Spinner { Speed = SpinnerSpeed });
        return shaft;
    }

    /// <summary>A bar that the controller fills by <see cref="Image.FillAmount"/>. Returns the filling; its parent is the groove.</summary>
    public static Image AddBar(this SceneComponent parent, string id, float width, float height = Theme.SmallGap)
    {
        Image bar = parent.AddBox(id, Theme.Raised).Sized(width, height).AddBox("Filling", Theme.Red).Stretch();
        bar.Fill = ImageFill.Horizontal;
        return bar;
    }

    public static T Tinted<T>(this T graphic, Colour colour) where T : Graphic
    {
        graphic.Colour = colour;
        return graphic;
    }

    /// <summary>Leaves it to the controller to show the element.</summary>
    public static T Hidden<T>(this T element) where T : SceneComponent
    {
        element.SceneObject.IsActive = false;
        return element;
    }

    /// <summary>Lets the element glide in and fade out whenever it is shown and hidden.</summary>
    /// <param name="from">Where it comes from, if not from a little below.</param>
    public static T Arriving<T>(this T element, float delayInS = 0, Vector2? from = null) where T : SceneComponent
    {
        element.SceneObject.AddComponent(new Transition { DelayInS = delayInS, Offset = from ?? Theme.ArrivalOffset });
        return element;
    }
}
