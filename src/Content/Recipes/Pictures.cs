using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Content.Recipes;

/// <summary>Gives objects their pictures.</summary>
public static class Pictures
{
    /// <summary>A missing picture is one error in the log and a placeholder.</summary>
    /// <param name="picture">The picture's folder and name.</param>
    public static PaintedSprite Find(string picture) => (PaintedSprite)GameHost.Current.Assets.LoadOrStandIn<Sprite>(
        SpriteContent.AddressOf(picture), static address => SvgSprite.Missing(address, "there is no such file."));

    /// <summary>Shows a picture in black, with its middle on the object.</summary>
    public static SpriteRenderer AddSilhouette(this SceneObject carrier, string picture, int sortingLayer) =>
        carrier.AddSilhouette(Find(picture), sortingLayer);

    /// <summary>The same for a picture that is at hand. Without one, nothing is seen.</summary>
    public static SpriteRenderer AddSilhouette(this SceneObject carrier, Sprite? picture, int sortingLayer, int sortingOrder = 0) =>
        carrier.AddComponent(new SpriteRenderer(picture) { Tint = Colour.Black, SortingLayer = sortingLayer, SortingOrder = sortingOrder });

    /// <summary>Shows a picture as light, which brightens what lies behind it.</summary>
    public static SpriteRenderer AddLight(this SceneObject carrier, Sprite picture, Colour colour, int sortingLayer, int sortingOrder = 0) =>
        carrier.AddComponent(new SpriteRenderer(picture)
        {
            Tint = colour, Blend = BlendMode.Additive, SortingLayer = sortingLayer, SortingOrder = sortingOrder,
        });
}
