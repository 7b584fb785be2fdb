using System.Numerics;
using Ironwake.Content.Layouts.Screens.Online;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.PvP.Battle;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.MainMenu;
using static Ironwake.Content.Layouts.Battle.Hud.HudTheme;

namespace Ironwake.Content.Layouts.Battle.Hud;

/// <summary>Adds to the battle's display what only an online battle needs: heckles, the captains' moods and a notice.</summary>
internal static class OnlineHudLayout
{
    private const float MoodTimeInS = 1.2f;
    private const float PanelHeight = 308;

    /// <summary>Below what the captain on the right says, so that it can be answered.</summary>
    private const float PanelTop = 248;

    private static readonly Vector2 HeckleSize = new(440, 72);

    public static PvPHud AddTo(Scene scene, BattleHud hud) => new(
        AddHecklePanel(hud.RightPanelInitialiser.MainMenuButton.SceneObject),
        new PvPCaptainExoHUDController(AddMoods(hud.TopPanelInitialiser.Left.Portrait), AddMoods(hud.TopPanelInitialiser.Right.Portrait)),
        scene.AddCanvas("Notices", ModalMenuController.MenuCanvasSortingOrder).AddPvPMessageBox());

    /// <summary>Its button stands where the speed buttons would, and the panel comes down to hang in that corner.</summary>
    private static PvPHecklePanelController AddHecklePanel(SceneObject menuButton)
    {
        RectTransform keys = menuButton.Parent!.RectTransform!;
        CanvasGroupButton toggle = keys.AddKeyButton(new CanvasGroupButton(), "HecklesButton", "Chat");
        toggle.SceneObject.AddComponent<HeckleVisibilityController>();
        toggle.SceneObject.SiblingIndex = 0;

        const float HiddenY = PanelHeight + Margin;
        RectTransform root = keys.SceneObject.Parent!.RectTransform!.AddRect("HecklePanel")
            .Pin(Anchor.TopRight, new Vector2(-Margin, HiddenY), new Vector2(HeckleSize.X + 2 * Padding, PanelHeight));
        Image panel = root.AddPanel("Panel").Stretch().AsColumn(Theme.SmallGap, Padding);
        panel.AddText("Title", Text("Heckles"), Theme.Caption.Minor());
        return new PvPHecklePanelController
        {
            HecklesButton = toggle,
            HecklePanel = root.SceneObject.AddComponent(new SlidingPanel
            {
                Settings = new SlidingPanelSettings { ShownPositionYDelta = -PanelTop - HiddenY, HideSmoothTimeInS = 0.1f },
                Content = panel.SceneObject,
            }),
            AddHeckleButton = () => AddHeckleButton(panel),
        };
    }

    private static PvPHeckleButton AddHeckleButton(Image panel)
    {
        ButtonFace face = panel.AddButtonFace($"Heckle{panel.SceneObject.Children.Count}", ButtonLooks.OnPanel, HeckleSize)
            .AsRow(0, new Edges(Theme.Gap, 0));
        Label message = face.AddText("Message", Theme.Body.Shrinking()).Sized(HeckleSize.X - 2 * Theme.Gap, HeckleSize.Y - Theme.SmallGap);
        face.AddFace(message);
        return new PvPHeckleButton(face.SceneObject.AddComponent(new CanvasGroupButton()), message);
    }

    /// <summary>A head in a dial can only swell and rock.</summary>
    private static Animator AddMoods(Image portrait)
    {
        const string Calm = "idle";
        Animator animator = new(new AnimationClip(Calm, MoodTimeInS, _ => { }));
        Add(PvPCaptainExoHUDController.Happy, numOfBeats: 2, swell: 0.2f, tilt: 0);
        Add(PvPCaptainExoHUDController.Angry, numOfBeats: 7, swell: 0.05f, tilt: 6);
        Add(PvPCaptainExoHUDController.Taunt, numOfBeats: 2, swell: 0, tilt: 18);
        return portrait.SceneObject.AddComponent(animator);

        void Add(string mood, int numOfBeats, float swell, float tilt)
        {
            animator.AddClip(new AnimationClip(mood, MoodTimeInS, time => Pose(MathF.Sin(time * numOfBeats * MathF.Tau), swell, tilt)) { Next = Calm });
            animator.AddTrigger(mood, mood);
        }

        void Pose(float beat, float swell, float tilt)
        {
            portrait.Transform.LocalScale = new Vector3(1 + swell * MathF.Abs(beat));
            portrait.Transform.LocalRotation = new Rotation(tilt * beat, portrait.Transform.LocalRotation.IsMirrored);
        }
    }
}
