using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.HomeScreen;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Layouts.Screens.Home;

/// <summary>
/// What lies behind the home screen: the player's captain on a pier, and their cruiser and its escort at sunrise, under gulls,
/// jets and an airship.
/// </summary>
internal static class HarbourScenery
{
    private const float FlyPastInS = 26;
    private const float FlyPastWidth = 3600;
    private const float FlyPastClimb = 260;
    private const float AirshipRoundInS = 18;
    private const float GullRoundInS = 24;
    private const int WingBeatsInARound = 20;

    private static readonly Vector2 JetSize = new(96, 48);
    private static readonly Vector2 ContrailSize = new(260, 2);
    private static readonly Vector2 GullSize = new(30, 12);
    private static readonly Vector2 GullRange = new(70, 14);
    private static readonly Vector2 AirshipSize = new(300, 130);
    private static readonly Vector2 AirshipRange = new(24, 8);

    // From the middle of the window, y up.
    private static readonly Vector2[] Jets = [new(0, 170), new(-110, 128), new(-40, 84)];
    private static readonly Vector2[] Gulls = [new(640, 0), new(700, -16), new(664, -48)];
    private static readonly Vector2 AirshipPlace = new(-720, 220);

    private static readonly (string Key, string Icon)[] Advertisements =
        [("Enlist", "Anchor"), ("Insurance", "Defence"), ("Drones", "Propeller"), ("Shells", "Shells"), ("Salvage", "Repair")];

    public static void AddTo(ScreenFrame frame)
    {
        Place place = frame.AddPlace(Skies.Sunrise, new PlaceView { Horizon = 0.74f, Light = (50, 590, 440), Skyline = "Sanfran" });
        place.AddSilhouette("Units/Destroyer", x: -800, length: 220);
        place.AddSilhouette("Units/Frigate", x: 790, length: 170);
        frame.Scenery.SceneObject.AddComponent(new PlayerHullPicture(place.AddHull(null, x: 0, length: 1240, isArmed: true)));

        AddFlyPast(frame.Scenery);
        for (int i = 0; i < Gulls.Length; i++)
            AddGull(frame.Scenery, Gulls[i], lead: i);
        AddAirship(frame.Scenery);

        // Small enough for the airship to pass overhead.
        frame.AddPier();
        frame.AddCaptainStand("Captain", x: 220, height: 420).AddComponent(new CaptainFigure(captain: null));
    }

    private static void AddFlyPast(RectTransform scenery)
    {
        RectTransform flight = scenery.AddRect("FlyPast");
        flight.Transform.LocalRotation = new Rotation(float.RadiansToDegrees(MathF.Atan2(FlyPastClimb, FlyPastWidth)), false);
        Sprite? picture = PrefabFactory.GetUnitWrapperPrefab(StaticPrefabKeys.Units.Fighter).Buildable.Sprite;
        foreach (Vector2 place in Jets)
        {
            RectTransform jet = flight.AddRect("Jet").Pin(Anchor.Centre, place, JetSize);
            jet.AddBox("Contrail", Theme.Raised).Pin(Anchor.Left, new Vector2(-ContrailSize.X, 0), ContrailSize);
            jet.AddImage("Picture", picture).Stretch().Tinted(Theme.Silhouette);
        }

        flight.SceneObject.AddComponent(new Ornament(FlyPastInS, time =>
            flight.AnchoredPosition = new Vector2(FlyPastWidth, FlyPastClimb) * (time - 0.5f)) { NormalisedTime = 0.62f });
    }

    private static void AddGull(RectTransform scenery, Vector2 place, float lead)
    {
        Image gull = scenery.AddImage("Gull", Pictures.Find("Places/Gull")).Pin(Anchor.Centre, place, GullSize).Tinted(Theme.Silhouette);
        gull.SceneObject.AddComponent(new Ornament(GullRoundInS, time =>
        {
            float phase = time * MathF.Tau + lead;
            gull.RectTransform.AnchoredPosition = place + Circling(phase) * GullRange;
            gull.Transform.LocalScale = new Vector3(1, 1 + MathF.Sin(phase * WingBeatsInARound) / 2, 1);
        }));
    }

    private static void AddAirship(RectTransform scenery)
    {
        Image airship = scenery.AddImage("Airship", Pictures.Find("Places/Airship")).Pin(Anchor.Centre, AirshipPlace, AirshipSize);
        airship.SceneObject.AddComponent(new Ornament(AirshipRoundInS, time =>
            airship.RectTransform.AnchoredPosition = AirshipPlace + Circling(time * MathF.Tau) * AirshipRange));

        Image billboard = airship.AddBox("Billboard", Theme.Silhouette)
            .Pin(Anchor.Bottom, new Vector2(0, -Theme.SmallButtonHeight), AirshipSize with { Y = Theme.SmallButtonHeight });
        billboard.SceneObject.AddComponent<HomeScreenBillboardImageRotator>();
        foreach ((string key, string icon) in Advertisements)
        {
            RectTransform advertisement = billboard.AddRect(key).Stretch().AsRow(Theme.Gap, new Edges(Theme.Gap, 0)).Hidden().Arriving(from: Vector2.Zero);
            advertisement.AddIcon(icon).Tinted(Theme.Window);
            advertisement.AddText("Slogan", $"UI/HomeScreen/Billboard/{key}", Theme.Caption.In(Theme.Window)).Growing();
        }
    }

    private static Vector2 Circling(float phase) => new(MathF.Cos(phase), MathF.Sin(phase));
}
