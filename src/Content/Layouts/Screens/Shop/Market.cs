using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Content.Recipes.Captains;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Screens.Shop;

/// <summary>The scenery that both shops share: somebody who sells things from a vessel at the left.</summary>
internal static class Market
{
    /// <summary>From the top of the sheet down to where people stand.</summary>
    public const float DeckY = 630;

    private const float VendorX = 330;
    private const float VendorHeight = 400;
    private const float LampGlowSize = 170;
    private const float SwellInS = 5;
    private const float SwellHeight = 3;

    /// <summary>Where a vessel's picture lies on the sheet.</summary>
    private static readonly Rect Berth = new(0, 130, 600, 600);

    private static readonly Vector2 LampPlace = new(532, -252);

    /// <param name="vessel">A picture of Sprites/Places.</param>
    /// <param name="vendor">A picture of Sprites/Vendors.</param>
    public static Animator AddVendor(ScreenFrame frame, string vessel, string vendor)
    {
        RectTransform afloat = frame.Scenery.AddRect("Market").Sized(frame.Sheet.Width, frame.Sheet.Height);
        afloat.SceneObject.AddComponent(new Ornament(SwellInS, time =>
            afloat.AnchoredPosition = new Vector2(0, SwellHeight * MathF.Sin(time * MathF.Tau))));

        afloat.AddImage(vessel, Pictures.Find($"Places/{vessel}")).At(Berth.X, Berth.Y, Berth.Width, Berth.Height)
            .AddRect("Lamp").Pin(Anchor.TopLeft, LampPlace, Vector2.Zero)
            .AddImage("Glow", new SoftSprite(SoftShape.Glow, 1)).Sized(LampGlowSize, LampGlowSize).Tinted(Theme.Window.WithAlpha(0.6f));

        SceneObject figure = afloat.AddRect("VendorStand").At(VendorX, DeckY - VendorHeight, 0, VendorHeight).AddFigure("ShopVendor", VendorHeight);
        return VendorRecipe.AddTo(figure, vendor);
    }
}
