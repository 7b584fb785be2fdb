using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;

namespace Ironwake.Content.Layouts.Screens.Hub;

/// <summary>A button for one kind of battle: a picture over its name.</summary>
internal sealed class BattleCard
{
    public static readonly Vector2 Size = new(368, 200);

    private const float CaptionHeight = 56;

    public BattleCard(SceneComponent parent, string id, TextKey name)
    {
        ButtonFace face = parent.AddButtonFace(id, ButtonLooks.Secondary, Size);
        Picture = face.AddRect("Picture").Stretch(new Edges(0, 0, 0, CaptionHeight));
        RectTransform caption = face.AddRect("Caption").Pin(Anchor.Bottom, Vector2.Zero, Size with { Y = CaptionHeight })
            .AsRow(Theme.SmallGap, new Edges(Theme.CardPadding, Theme.Gap, 0, 0));
        Title = caption.AddText("Name", name, Theme.Heading.Shrinking()).Sized(0, Theme.IconSize).Growing();
        face.AddFace(Title);
        face.AddFace(caption.AddIcon("Next", Theme.TinyIconSize));
        Button = face.SceneObject.AddComponent(new CanvasGroupButton());
    }

    public CanvasGroupButton Button { get; }

    public Label Title { get; }

    public RectTransform Picture { get; }

    /// <summary>A line over the picture that says why the battle can't be had.</summary>
    public SceneObject AddNotice(string id, TextKey text)
    {
        Image shade = Picture.AddBox(id, Theme.Shade).Stretch().Hidden();
        shade.AddText("Text", text, Theme.TileName.Centred()).Stretch(Theme.CardPadding);
        return shade.SceneObject;
    }
}
