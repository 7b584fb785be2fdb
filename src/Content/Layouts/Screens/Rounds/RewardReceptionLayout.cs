using System.Numerics;
using Ironwake.Content.Layouts.Items;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.UI.GauntletInterstitial;

namespace Ironwake.Content.Layouts.Screens.Rounds;

/// <summary>The overlay that names a reward: the thing on its disc, in a wheel of light.</summary>
internal static class RewardReceptionLayout
{
    private const float ShadeOpacity = 0.95f;
    private const float DiscDiameter = 400;
    private const float RaysDiameter = 760;
    private const float RaysOpacity = 0.3f;
    private const float RaysRoundInS = 40;
    private const float BadgeSize = 112;

    private static readonly Vector2 PanelSize = new(1080, 760);

    public static SceneObject Build()
    {
        Canvas canvas = new SceneObject(GauntletRewardReceptionView.Address)
            .AddComponent(new Canvas { SortingOrder = GauntletRewardReceptionView.OverlaySortingOrder }).Hidden();
        Image shade = canvas.AddPanel("Shade").Tinted(Theme.Silhouette.WithAlpha(ShadeOpacity)).Stretch();
        shade.CornerRadius = 0;

        RectTransform panel = shade.AddRect("Panel").Sized(PanelSize.X, PanelSize.Y);
        Image rays = panel.AddImage("Rays", Pictures.Find("Places/Rays"))
            .Sized(RaysDiameter, RaysDiameter).Tinted(Theme.Window.WithAlpha(RaysOpacity));
        rays.SceneObject.AddComponent(new Animator(
            new AnimationClip("Turn", RaysRoundInS, time => rays.Transform.LocalRotation = new Rotation(-float.RadiansToDegrees(time * MathF.Tau)))
            {
                IsLooping = true,
            })
        { IsUnscaled = true });

        Disc disc = new(panel, "Disc", DiscDiameter);
        disc.Picture.Stretch(Theme.Gap);
        Image coin = disc.Root.AddCircle("Coin", DiscDiameter, Theme.Silhouette).Hidden();
        coin.AddIcon("Coin", DiscDiameter).Tinted(Theme.Gold);
        return canvas.SceneObject.AddComponent(new GauntletRewardReceptionView
        {
            CanvasGroup = shade.SceneObject.AddComponent<CanvasGroup>(),
            Panel = panel,
            Headline = panel.AddText("Headline", Theme.Logo.Centred()).Pin(Anchor.Top),
            ItemImage = disc.Picture,
            Paintwork = disc.AddPaintwork(),
            Coin = coin.SceneObject,
            VariantIcon = VariantBadge.AddTo(disc.Root, BadgeSize).Pin(Anchor.TopRight),
            NameLabel = panel.AddText("Name", Theme.Title.Centred().Shrinking())
                .Pin(Anchor.Bottom, new Vector2(0, Theme.SmallButtonHeight), PanelSize with { Y = Theme.ButtonHeight }),
            ContinueHint = panel.AddText("Continue", Theme.Caption.Minor().Centred()).Pin(Anchor.Bottom),
        }).SceneObject;
    }
}
