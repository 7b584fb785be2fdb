using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>A card with a sky of its own and a black bar for its caption. <see cref="Attach"/> makes it a button.</summary>
internal sealed class PictureCard
{
    public const float BarHeight = 56;
    public const float HeroBarHeight = 96;

    public static readonly Vector2 BattleSize = new(368, 200);
    public static readonly Vector2 HeroSize = new(1152, 328);

    /// <summary>How much of the picture above the bar is sky.</summary>
    private const float SkyShare = 0.88f;

    /// <param name="view">Its light and skyline; the card sets the rest.</param>
    public PictureCard(SceneComponent parent, string id, Vector2 size, Sky sky, PlaceView view, float barHeight = BarHeight)
    {
        Face = parent.AddButtonFace(id, ButtonLooks.Secondary, size);
        Face.Background!.Colour = Colour.Clear;
        Place = Face.AddPlace("Picture", sky, view with
        {
            Height = size.Y, Horizon = SkyShare * (1 - barHeight / size.Y), CornerRadius = Theme.CornerRadius,
        });
        Bar = Face.AddBox("Bar", Theme.Panel).Stretch(new Edges(0, 0, size.Y - barHeight, 0)).AsRow(Theme.Gap, new Edges(Theme.CardPadding, 0));
        Face.Background = Bar;
    }

    public ButtonFace Face { get; }

    public Place Place { get; }

    /// <summary>A row.</summary>
    public Image Bar { get; }

    /// <summary>Fills the bar with a heading and an arrow.</summary>
    public Label AddCaption(TextKey? key)
    {
        Label caption = Bar.AddText("Caption", key, Theme.Heading).Growing();
        Face.AddFace(caption);
        Face.AddFace(Bar.AddIcon("Next", Theme.TinyIconSize));
        return caption;
    }

    public T Attach<T>(T controller) where T : SceneComponent => Face.SceneObject.AddComponent(controller);
}
