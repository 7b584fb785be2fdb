using System.Numerics;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;
using Ironwake.UI;

namespace Ironwake.Content.Layouts.Battle.Simple;

/// <summary>
/// Dresses the game's own controls. Each call puts the component that it is given on a new child with everything that it
/// needs; the screen then initialises it.
/// <code>
/// CanvasGroupButton repair = panel.AddAction(new CanvasGroupButton(), texts["Repair"]);
/// repair.Initialise(soundPlayer, Repair);
/// </code>
/// </summary>
internal static class Widgets
{
    public static readonly Vector2 TileSize = new(104);
    public static readonly Vector2 BuildTileSize = new(156, 186);
    public static readonly Vector2 ActionSize = new(92, 36);
    public static readonly Vector2 KeySize = new(50);

    /// <summary>For the few words on a tile or an action.</summary>
    public static readonly TextStyle Caption = TextStyles.Control with
    {
        Font = Font.Bold,
        Size = 14,
        LargestSize = 14,
        SmallestSize = 9,
        LetterSpacing = 1,
    };

    private static readonly TextStyle Name = Caption with { Size = 17, LargestSize = 17, SmallestSize = 11, LetterSpacing = 0 };

    /// <summary>A pressed tile must not swallow the red disc on it.</summary>
    private static readonly ControlLook BuildTile = ControlLook.Dark with
    {
        Pressed = new(Colour.FromBytes(206, 206, 214), Palette.Accent),
    };

    private static readonly TextStyle Key = Name with { Size = 21, LargestSize = 21 };

    /// <summary>A picture over a word, for a category or another screen.</summary>
    public static T AddTile<T>(this SceneComponent parent, T button, string caption, Sprite icon) where T : ElementWithClickSound
    {
        ButtonFace face = parent.AddButtonFace(caption, ControlLook.Dark, TileSize);
        face.AddFace(face.AddImage("Icon", icon).Pin(Anchor.Top, new Vector2(0, -11), new Vector2(61)));
        face.AddFace(face.AddText(caption, Caption).Pin(Anchor.Bottom, new Vector2(0, 7), new Vector2(TileSize.X - 8, 20)));
        return face.SceneObject.AddComponent(button);
    }

    /// <summary>Something to build: its silhouette on red, its name and how many drones it takes.</summary>
    public static T AddBuildTile<T>(this SceneComponent parent, T button, string name, Sprite silhouette, int droneCount)
        where T : ElementWithClickSound
    {
        const float Disc = 112;
        const float Badge = 30;

        ButtonFace face = parent.AddButtonFace(name, BuildTile, BuildTileSize);
        Image disc = face.AddImage("Disc").Pin(Anchor.Top, new Vector2(0, -22), new Vector2(Disc));
        disc.CornerRadius = Disc / 2;
        disc.Colour = Palette.Accent;
        // By its diagonal, so that no corner leaves the disc, whatever the shape is.
        Vector2 size = Vector2.Normalize(silhouette.Size) * Disc;
        disc.AddImage("Silhouette", silhouette).Pin(Anchor.Centre, Vector2.Zero, size).Colour = Palette.Ink;
        face.AddFace(face.AddText(name, Name).Pin(Anchor.Bottom, new Vector2(0, 18), new Vector2(BuildTileSize.X - 16, 24)));

        Image badge = face.AddImage("Drones").Pin(Anchor.TopLeft, new Vector2(9, -7), new Vector2(Badge));
        badge.CornerRadius = Badge / 2;
        face.AddFace(badge);
        badge.AddText($"{droneCount}", Name).Stretch().Colour = Palette.Ink;
        return face.SceneObject.AddComponent(button);
    }

    /// <summary>An order on a panel. The one that destroys is red.</summary>
    public static T AddAction<T>(this SceneComponent parent, T button, string caption, bool isDestructive = false)
        where T : ElementWithClickSound
    {
        ButtonFace face = parent.AddButtonFace(caption, isDestructive ? ControlLook.Accent : ControlLook.Light, ActionSize);
        face.AddFace(face.AddText(caption, Caption).Stretch(new Edges(8, 4)));
        return face.SceneObject.AddComponent(button);
    }

    /// <summary>A small square with a sign or a number.</summary>
    public static T AddKey<T>(this SceneComponent parent, T button, string sign) where T : ElementWithClickSound
    {
        ButtonFace face = parent.AddButtonFace(sign, ControlLook.Dark, KeySize);
        face.AddFace(face.AddText(sign, Key).Stretch(4));
        return face.SceneObject.AddComponent(button);
    }

    /// <summary>The same with a picture.</summary>
    public static T AddKey<T>(this SceneComponent parent, T button, Sprite icon, bool isMirrored = false) where T : ElementWithClickSound
    {
        ButtonFace face = parent.AddButtonFace(icon.Name, ControlLook.Dark, KeySize);
        Image picture = face.AddImage("Icon", icon).Stretch(10);
        picture.Transform.LocalRotation = new Rotation(0, isMirrored);
        face.AddFace(picture);
        return face.SceneObject.AddComponent(button);
    }

    /// <summary>A message that pops up in the middle of its parent.</summary>
    public static ErrorMessageHandler AddErrorMessage(this SceneComponent parent)
    {
        const float Height = 84;
        const float Sign = 40;

        Image box = parent.AddPanel("ErrorMessage").Pin(Anchor.Centre, Vector2.Zero, new Vector2(520, Height));
        Image sign = box.AddImage("Sign").Pin(Anchor.Left, new Vector2(22, 0), new Vector2(Sign));
        sign.CornerRadius = Sign / 2;
        sign.Colour = Palette.Accent;
        sign.AddText("!", Key with { Size = 26, LargestSize = 26 }).Stretch().Colour = Palette.Ink;
        Label message = box.AddText("", TextStyles.Body with { Font = Font.SemiBold }).Stretch(new Edges(22 + Sign + 18, 22, 8, 8));
        return box.SceneObject.AddComponent(new ErrorMessageHandler { Message = message });
    }

    /// <summary>A ship's propeller that turns while the player waits.</summary>
    public static RectTransform AddSpinner(this SceneComponent parent)
    {
        RectTransform shaft = parent.AddRect("Spinner");
        shaft.AddImage("Propeller", Pictures.Find("Icons/Propeller")).Stretch()
            .SceneObject.AddComponent(new Spinner { Speed = 220 });
        return shaft;
    }

    /// <summary>Text in a rectangle that the caller places.</summary>
    public static Label AddText(this SceneComponent parent, string text, TextStyle style) =>
        parent.SceneObject.AddChild("Text").AddComponent(new Label(text, style));

    /// <summary>The group makes all of a disabled button faint, so its colours stay.</summary>
    private static ButtonFace AddButtonFace(this SceneComponent parent, string name, ControlLook look, Vector2 size)
    {
        SceneObject root = parent.SceneObject.AddChild(name);
        Image background = root.AddComponent(new Image { CornerRadius = Palette.ControlRadius }).Sized(size.X, size.Y);
        root.AddComponent<CanvasGroup>();
        return root.AddComponent(new ButtonFace { Background = background, Look = look with { Disabled = look.Normal } });
    }
}
