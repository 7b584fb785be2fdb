using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>
/// Makes a screen a place.
/// <code>
/// frame.AddPlace(Skies.Midnight, new PlaceView { Light = (-440, 300, 180) }).AddHull(Hulls.Trident, x: -520, length: 480);
/// frame.AddPier();
/// CaptainContainer = frame.AddCaptainStand("Captain", x: 220),
/// </code>
/// </summary>
internal static class Places
{
    /// <summary>From the top of the sheet down to where captains stand.</summary>
    public const float PierDeckY = 880;

    private const float CaptainHeightInM = 2.3f;
    private const float PierEndX = 600;
    private const float PierRailHeight = 140;
    private const float LampGlowSize = 150;

    private static readonly Vector2 PierSize = new(1400, 700);
    private static readonly Vector2 LampPlace = new(-56, -52);

    /// <summary>Sky and sea from edge to edge. They keep the pointer from whatever lies behind the screen.</summary>
    public static Place AddPlace(this ScreenFrame frame, Sky sky, PlaceView view)
    {
        Place place = frame.Scenery.AddPlace("Place", sky, view);
        place.TakesHits = true;
        return place;
    }

    /// <summary>A picture that fills its parent.</summary>
    public static Place AddPlace(this SceneComponent parent, string id, Sky sky, PlaceView view) =>
        parent.SceneObject.AddChild(id).AddComponent(new Place(sky, view)).Floating().Stretch();

    /// <summary>A landing stage with a lamp in the lower left or right corner, for a captain to stand on.</summary>
    public static Image AddPier(this ScreenFrame frame, bool isOnTheRight = false)
    {
        Image pier = frame.AddScenerySide("PierSide", isOnTheRight).AddImage("Pier", Pictures.Find("Places/Pier"))
            .At(PierEndX - PierSize.X, PierDeckY - PierRailHeight, PierSize.X, PierSize.Y);
        RectTransform lamp = pier.AddRect("Lamp").Pin(Anchor.TopRight, LampPlace, Vector2.Zero);
        lamp.AddImage("Glow", new SoftSprite(SoftShape.Glow, 1)).Sized(LampGlowSize, LampGlowSize).Tinted(Theme.Window.WithAlpha(0.6f));
        return pier;
    }

    /// <summary>Where a captain stands on the pier, looking inwards. The controller puts a copy of one below the result.</summary>
    /// <param name="x">From the sheet's left or right edge to the captain's feet.</param>
    public static SceneObject AddCaptainStand(this ScreenFrame frame, string id, float x, float height = 620, bool isOnTheRight = false) =>
        frame.AddScenerySide($"{id}Side", isOnTheRight).AddRect($"{id}Stand").At(x, PierDeckY - height, 0, height).AddFigure(id, height);

    /// <summary>The same anywhere: the figure stands on the middle of its parent's lower edge.</summary>
    public static SceneObject AddFigure(this SceneComponent parent, string id, float height)
    {
        RendererView view = parent.SceneObject.AddChild($"{id}View").AddComponent<RendererView>().Pin(Anchor.Bottom, Vector2.Zero, Vector2.Zero);
        view.Transform.LocalScale = new Vector3(new Vector2(height / CaptainHeightInM), 1);
        return view.SceneObject.AddChild(id);
    }

    /// <summary>As large as the sheet, behind it, and mirrored for the right.</summary>
    private static RectTransform AddScenerySide(this ScreenFrame frame, string id, bool isOnTheRight)
    {
        RectTransform side = frame.Scenery.AddRect(id).Sized(frame.Sheet.Width, frame.Sheet.Height);
        side.Transform.LocalRotation = new Rotation(0, isOnTheRight);
        return side;
    }
}
