using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Layouts.Screens.Story;

/// <summary>The ten stages of the campaign: the player's cruiser comes to a landmark, and the log says a few words about it.</summary>
internal static class InterstitialLayout
{
    private const float Horizon = 0.74f;
    private const float LandmarkX = 340;
    private const float LandmarkLength = 1140;
    private const float HullLength = 520;
    private const float HullStartX = -760;
    private const float HullEndX = -560;
    private const float ApproachInS = 14;
    private const float LogWidth = 720;
    private const float LogDelayInS = 0.4f;

    private static readonly (string Landmark, Sky Sky, string? Skyline, (float X, float Y, float Diameter) Light)[] Stages =
    [
        ("PostOffice", Skies.Sunrise, "EvenNewerZealand", (240, 600, 420)),
        ("DrownedTowers", Skies.Midday, "Himalayas", (700, 220, 170)),
        ("SeaWall", Skies.Cold, "Andes", (340, 640, 300)),
        ("BrokenBridge", Skies.Midnight, "Sanfran", (330, 330, 300)),
        ("ClockTower", Skies.Purple, "London", (110, 620, 400)),
        ("Flotilla", Skies.Morning, "NYC", (460, 480, 360)),
        ("Colossus", Skies.Dusk, "Russia", (350, 400, 500)),
        ("IceArch", Skies.Cold, "Antarctica", (270, 620, 240)),
        ("GunRig", Skies.Purple, "Surrounded", (330, 480, 440)),
        ("SkyLift", Skies.Midnight, "UACHQ", (360, 380, 380)),
    ];

    public static void Build(Scene scene)
    {
        Canvas canvas = scene.AddCanvas("Stages", MenusLayout.OverlayOrder);
        SceneObject[] screens = [.. Enumerable.Range(1, Stages.Length).Select(stageNum => AddStage(canvas, stageNum))];
        canvas.SceneObject.AddComponent(new InterstitialSceneGod
        {
            Screens = screens,
            NextButton = new ScreenFrame(canvas, "Interstitial").AddPrimary(new CanvasGroupButton(), "NextButton", "UI/NextButton", "Play"),
        });
    }

    private static SceneObject AddStage(Canvas canvas, int stageNum)
    {
        (string landmark, Sky sky, string? skyline, var light) = Stages[stageNum - 1];
        ScreenFrame frame = new(canvas, $"Stage{stageNum}");
        frame.Root.Hidden();
        Place place = frame.AddPlace(sky, new PlaceView { Horizon = Horizon, Light = light, Skyline = skyline });
        place.AddLandmark(landmark, LandmarkX, LandmarkLength);
        Prop ship = place.AddPlayersShip(HullLength);
        frame.Attach(new Animator(new AnimationClip("Approach", ApproachInS, time => ship.Move(float.Lerp(HullStartX, HullEndX, Easing.Out.Apply(time))))));

        frame.AddTitle(Text("Number"));
        Image log = frame.Content.AddColumnPanel("Log").Pin(Anchor.TopLeft, Vector2.Zero, new Vector2(LogWidth, 0)).Arriving(LogDelayInS);
        log.AddText("Name", Text("Name"), Theme.Title);
        log.AddText("Story", Text("Story"), Theme.Speech);
        return frame.Root.SceneObject;

        TextKey Text(string name) => new(TableName.Story, $"stage{stageNum}/{name}");
    }
}
