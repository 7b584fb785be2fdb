using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.LevelsScreen;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Layouts.Screens.Chart;

/// <summary>A level on the chart: its cruiser before a red sun, or before its own sky while the pointer is on it, over a plate.</summary>
internal static class LevelMarker
{
    public static readonly Vector2 PlateSize = new(320, 64);

    private const float SunSize = 168;
    private const float SkySize = 256;
    private const float HaloSize = 292;
    private const float PortraitSize = 48;

    /// <summary>How much of a disc has set behind the plate.</summary>
    private const float SunkenShare = 0.22f;

    private const float Draught = 8;

    private static readonly Vector2 HullRoom = new(264, 152);
    private static readonly ControlLook Look = ButtonLooks.Secondary with { Hovered = ButtonLooks.Secondary.Pressed };

    /// <returns>Its rectangle's pivot is the middle of the plate.</returns>
    public static LevelButtonController Add(SceneComponent parent, int levelNum)
    {
        float height = PlateSize.Y + (1 - SunkenShare) * SunSize;
        Image root = parent.AddPanel($"Level{levelNum}").Tinted(Colour.Clear).Sized(PlateSize.X, height);
        root.RectTransform.Pivot = new Vector2(0.5f, PlateSize.Y / 2 / height);

        RectTransform view = root.AddRect("View").Pin(Anchor.Bottom, new Vector2(0, PlateSize.Y), new Vector2(PlateSize.X, HaloSize));
        view.SceneObject.AddComponent<ClipArea>();
        view.AddCircle("Sun", SunSize, Theme.Red).Pin(Anchor.Bottom, new Vector2(0, -SunkenShare * SunSize));

        // In a layer of its own, as it would fade out over the hull.
        Image halo = view.AddRect("Light").Stretch().AddCircle("Halo", HaloSize, Theme.Raised)
            .Pin(Anchor.Bottom, new Vector2(0, -SunkenShare * SkySize - (HaloSize - SkySize) / 2)).Hidden().Arriving();
        Place sky = halo.AddRect("Disc").Sized(SkySize, SkySize).AddPlace("Sky", Skies.Sunrise, new PlaceView
        {
            Height = SkySize, Horizon = 0.96f - SunkenShare, Light = (-24, 120, 120), CornerRadius = SkySize / 2,
        });

        // It rises above the rest of the button.
        sky.TakesHits = true;

        RectTransform berth = view.AddRect("Berth").Pin(Anchor.Bottom, new Vector2(0, -Draught), HullRoom);
        berth.Transform.LocalRotation = new Rotation(0, true);
        Image hull = berth.AddImage("Hull").Tinted(Theme.Silhouette).Pin(Anchor.Bottom, Vector2.Zero, Vector2.Zero);

        Image plate = root.AddBox("Plate", Theme.Panel).Pin(Anchor.Bottom, Vector2.Zero, PlateSize)
            .AsRow(Theme.SmallGap, new Edges(Theme.SmallGap, Theme.Gap, 0, 0));
        Image portrait = plate.AddImage("Captain").Sized(PortraitSize, PortraitSize);
        Label number = plate.AddText("Number", Theme.Value);
        Label name = plate.AddText("Name", new TextKey(TableName.Story, ""), Theme.Value.Shrinking() with { Wraps = false })
            .Sized(0, Theme.IconSize).Growing();
        Image difficulty = plate.AddImage("Difficulty").Sized(Theme.SmallIconSize, Theme.SmallIconSize);

        return root.Hidden().SceneObject.AddComponent(new LevelButtonController
        {
            Plate = plate,
            LevelNumberText = number,
            LevelNameText = name,
            LevelStatsController = plate.SceneObject.AddComponent(new LevelStatsController { DifficultyCompletedImage = difficulty }),
            CaptainImage = portrait,
            HullImage = hull,
            SkyImage = halo.SceneObject,
            Sky = sky,
            Look = Look,
        });
    }
}
