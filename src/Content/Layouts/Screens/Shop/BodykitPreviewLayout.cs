using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.ShopScreens;

namespace Ironwake.Content.Layouts.Screens.Shop;

/// <summary>A body kit's hull alone at sea, while the skies change and a boat passes.</summary>
internal static class BodykitPreviewLayout
{
    private const float SkyTimeInS = 20;
    private const float PassageInS = 70;
    private const float PassageWidth = 2800;
    private const float BelowMiddle = 430;

    private static readonly Vector2 BoatSize = new(200, 110);

    public static BodykitPreview Build(SceneComponent parent)
    {
        ScreenFrame frame = new(parent.AddDialogCanvas("Preview"), "BodykitPreview");
        frame.Root.Hidden();
        Place place = frame.AddPlace(Skies.Sunrise, new PlaceView { Horizon = 0.76f });
        Image boat = frame.Scenery.AddImage("Boat", Pictures.Find("Units/AttackBoat")).Sized(BoatSize.X, BoatSize.Y).Tinted(Theme.Silhouette);

        return frame.Attach(new BodykitPreview
        {
            Hull = place.AddHull(null, x: 0, length: 1480),
            CloseButton = frame.AddBack(new CanvasGroupButton(), "ClosePreviewButton"),
            Title = frame.AddTitle(null),
            SkyAnimator = Loop(place, SkyTimeInS * Skies.All.Count, time =>
                place.ShowSky(Skies.All[(int)(time * Skies.All.Count) % Skies.All.Count].Name)),
            SeaAnimator = Loop(boat, PassageInS, time =>
                boat.RectTransform.AnchoredPosition = new Vector2(PassageWidth * (time - 0.5f), -BelowMiddle)),
        });
    }

    private static Animator Loop(SceneComponent owner, float lengthInS, Action<float> pose) =>
        owner.SceneObject.AddComponent(new Animator(new AnimationClip("Loop", lengthInS, pose) { IsLooping = true }));
}
