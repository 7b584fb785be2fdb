using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.UI.Loading;

namespace Ironwake.Content.Layouts.Screens;

/// <summary>
/// The loading screen: a ship before a red sun. It is seldom seen for long, so it is dark and has no sky to paint.
/// </summary>
internal static class LoadingLayout
{
    private const float LogoY = 120;
    private const float HorizonY = 700;
    private const float SunDiameter = 420;
    private const float SunHeight = 320;
    private const float ShipLength = 370;
    private const float RollInDegrees = 1.5f;
    private const float RoundInS = 6;
    private const int NumOfGlints = 7;
    private const float GlintPitch = 18;
    private const float GlintHeight = 6;
    private const float GlintSway = 22;

    public static void Build(Scene scene)
    {
        ScreenFrame frame = new(scene.AddCanvas("Loading", Theme.DialogOrder - 1), "LoadingScreen");
        AddBackground(frame);
        RectTransform logos = frame.Sheet.AddRect("Logos").Stretch();
        AddTitle(logos, "English (en)").Hidden();

        Label text = frame.Sheet.AddText("LoadingText", Theme.Speech.Centred())
            .Pin(Anchor.Bottom, new Vector2(0, Theme.ButtonHeight), new Vector2(frame.Main.Width, 2 * Theme.SmallButtonHeight));
        AddIdButton(frame);
        frame.Attach(new LoadingScreenController { LoadingText = text, Logos = logos.SceneObject });
    }

    /// <summary>Its picture alone, for the moments before there is a loading screen.</summary>
    public static SceneObject BuildCover(Canvas canvas)
    {
        ScreenFrame frame = new(canvas, "Cover");
        AddBackground(frame);
        AddTitle(frame.Sheet, "Logo");
        return frame.Root.SceneObject;
    }

    private static RectTransform AddTitle(RectTransform parent, string id)
    {
        RectTransform logo = parent.AddLogo(id).Pin(Anchor.Top, new Vector2(0, -LogoY));
        logo.AddRect("Gap").Sized(Theme.CardGap, Theme.CardGap);
        logo.AddText("SubTitle", TextKey.Common("Loading/Subtitle"), Theme.Heading.Minor());
        return logo;
    }

    private static void AddBackground(ScreenFrame frame)
    {
        frame.Scenery.SceneObject.AddComponent(new Image { Colour = Theme.Silhouette });
        AddSunset(frame.Sheet.AddRect("Background").Pin(Anchor.Top, new Vector2(0, -HorizonY), Vector2.Zero));
    }

    private static void AddSunset(RectTransform horizon)
    {
        RectTransform sky = horizon.AddRect("Sky").Pin(Anchor.Bottom, Vector2.Zero, new Vector2(SunDiameter, SunHeight));
        sky.SceneObject.AddComponent<ClipArea>();
        sky.AddCircle("Sun", SunDiameter, Theme.Red).Pin(Anchor.Top);
        Image ship = sky.AddImage("Ship", Pictures.Find("Hulls/Trident")).Tinted(Theme.Silhouette);
        ship.Pin(Anchor.Bottom, new Vector2(0, -Theme.Gap), ship.Sprite!.Size * (ShipLength / ship.Sprite.Size.X));

        Image[] glints = new Image[NumOfGlints];
        for (int i = 0; i < glints.Length; i++)
        {
            float nearness = 1 - (float)i / NumOfGlints;
            glints[i] = horizon.AddBox("Glint", Theme.Red.WithAlpha(nearness))
                .Pin(Anchor.Top, new Vector2(0, -GlintPitch * (i + 0.5f)), new Vector2(SunDiameter * nearness * nearness + GlintPitch, GlintHeight));
        }

        horizon.SceneObject.AddComponent(
            new Animator(new AnimationClip(RandomAnimationStart.DefaultAnimationName, RoundInS, Pose) { IsLooping = true }) { IsUnscaled = true });
        horizon.SceneObject.AddComponent<RandomAnimationStart>();

        void Pose(float time)
        {
            float phase = time * MathF.Tau;
            ship.Transform.LocalRotation = new Rotation(RollInDegrees * MathF.Sin(phase), false);
            for (int i = 0; i < glints.Length; i++)
            {
                RectTransform glint = glints[i].RectTransform;
                glint.AnchoredPosition = glint.AnchoredPosition with { X = GlintSway * MathF.Sin(2 * (phase + i)) };
            }
        }
    }

    private static void AddIdButton(ScreenFrame frame)
    {
        Label id = frame.Sheet.AddText("PlayerId", Theme.Body.Minor()).Pin(Anchor.BottomRight, new Vector2(-Theme.SideMargin, Theme.Gap));
        id.TakesHits = true;
        Label copied = frame.Sheet.AddText("Copied", TextKey.Common("Loading/Copied"), Theme.Caption)
            .Pin(Anchor.BottomRight, new Vector2(-Theme.SideMargin, Theme.EdgeMargin)).Arriving();
        id.SceneObject.AddComponent(new PlayerIdButton { IdText = id, IdHighlight = copied.SceneObject });
    }
}
