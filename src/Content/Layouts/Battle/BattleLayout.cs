using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Battle.Gauntlet;
using Ironwake.Content.Layouts.Battle.Hud;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Network;
using Ironwake.Engine.Sound;
using Ironwake.PvP.Battle;
using Ironwake.PvP.Ending;
using Ironwake.PvP.Replication;
using Ironwake.Scenes.BattleScene;
using Ironwake.Targets.TargetTrackers;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Cameras;
using Ironwake.UI.Cameras.Targets;
using Ironwake.UI.Music;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Threading;

namespace Ironwake.Content.Layouts.Battle;

/// <summary>The scene of a battle, before its god puts the cruisers in.</summary>
public static class BattleLayout
{
    /// <summary>The battle opens on this much sea and closes in on the player's cruiser.</summary>
    private const float OpeningOrthographicSize = 16;

    private static readonly Vector2 OpeningView = new(-22, 3.3f);

    /// <summary>A battle against the computer.</summary>
    public static void Build(Scene scene)
    {
        BattleHud hud = HudLayout.AddTo(scene);
        SceneObject view = AddView(scene);
        SceneObject god = scene.Create("BattleSceneGod");
        god.AddComponent(new BattleSceneGod
        {
            Components = AddComponents(god, view.AddComponent<ClickableEmitter>()),
            CameraInitialiser = AddCameraInitialiser(view, hud),
            Hud = hud,
            CreateGauntletUi = () => GauntletBattleLayout.AddTo(scene, hud),
            TutorialInitialiser = TutorialLayout.AddTo(scene),
            IllegalTutorialSettings = [hud.RightPanelInitialiser.HelpButton.SceneObject],
            WaterSplashVolumeController = SeaLayout.AddTo(scene),
            Vignette = VignetteLayout.AddTo(scene),
        });
    }

    /// <summary>A battle against another player. Its god's object is spawned with the scene.</summary>
    public static void BuildOnline(Scene scene)
    {
        BattleHud hud = HudLayout.AddTo(scene, isOnline: true);
        SceneObject view = AddView(scene);
        SceneObject god = scene.Create("PvPBattleSceneGod");
        god.AddComponent<NetObject>();
        PvPBattleSceneGodClient battle = god.AddComponent(new PvPBattleSceneGodClient
        {
            Components = AddComponents(god, view.AddComponent<ClickableEmitter>()),
            CameraInitialiser = AddCameraInitialiser(view, hud),
            Hud = hud,
            OnlineHud = OnlineHudLayout.AddTo(scene, hud),
            Heckles = god.AddComponent(new PvPHeckleMessageManager
            {
                LeftMessage = hud.TopPanelInitialiser.Left.HeckleMessage,
                RightMessage = hud.TopPanelInitialiser.Right.HeckleMessage,
            }),
            Tunnel = god.AddComponent<PvPBattleSceneGodTunnel>(),
            Orders = god.AddComponent<PvPOrders>(),
            Shells = god.AddComponent<PvPShells>(),
            WaterSplashVolumeController = SeaLayout.AddTo(scene),
            Vignette = VignetteLayout.AddTo(scene),
        });
        god.AddComponent(new PvPPerformanceMonitor(battle) { EnableMonitoring = PvPPerformanceMonitor.IsAskedFor });
    }

    private static SceneObject AddView(Scene scene)
    {
        SceneObject view = scene.Create("BattleView");
        view.AddComponent<PointerBackground>();
        view.AddComponent<TogglableUpdater>();
        return view;
    }

    private static CameraInitialiser AddCameraInitialiser(SceneObject view, BattleHud hud) => view.AddComponent(new CameraInitialiser
    {
        MainCamera = AddCamera(view.Scene!),
        DragTracker = view.AddComponent<TogglableDragTracker>(),
        NavigationButtonsPanel = hud.NavigationButtons,
        CaptainsNavigationButtonsPanel = hud.CaptainsNavigationButtons,
    });

    private static Camera AddCamera(Scene scene)
    {
        SceneObject camera = scene.Create("Camera");
        camera.Transform.Position2D = OpeningView;
        return camera.AddComponent(new Camera { OrthographicSize = OpeningOrthographicSize });
    }

    private static BattleSceneGodComponents AddComponents(SceneObject god, IClickableEmitter background)
    {
        god.AddComponent<TimeScaleDeferrer>();
        god.AddComponent<RealTimeDeferrer>();
        UpdaterProvider.AddTo(god);

        return god.AddComponent(new BattleSceneGodComponents
        {
            AnnouncementSource = god.AddChild("Announcements").AddComponent<SoundSource>(),
            UISoundSource = god.AddChild("InterfaceSounds").AddComponent<SoundSource>(),
            MusicPlayerInitialiser = AddMusic(god),
            WindInitialiser = AddWind(god),
            BattleBackgroundSwapper = god.AddChild("Backdrops").AddComponent(Backdrop.CreateSwapper()),
            BackgroundClickableEmitter = background,
            TargetIndicator = AddTargetIndicator(god),
        });
    }

    internal static LayeredMusicPlayerInitialiser AddMusic(SceneObject god)
    {
        SceneObject music = god.AddChild("Music");
        return music.AddComponent(new LayeredMusicPlayerInitialiser
        {
            PrimaryAudioSource = music.AddChild("Base").AddComponent<SoundSource>(),
            SecondaryAudioSource = music.AddChild("Danger").AddComponent<SoundSource>(),
        });
    }

    internal static WindInitialiser AddWind(SceneObject god)
    {
        SceneObject wind = god.AddChild("Wind");
        return wind.AddComponent(new WindInitialiser { AudioSource = wind.AddSound("Ambient/wind") });
    }

    /// <summary>A gunsight that closes in on its target and then slowly turns.</summary>
    internal static TargetIndicatorController AddTargetIndicator(SceneObject god)
    {
        const float ClosingTimeInS = 0.35f;
        const float QuarterTurnTimeInS = 3;
        const string Turning = "Turning";

        SceneObject sight = god.AddChild("TargetIndicator");
        sight.IsActive = false;
        sight.AddComponent(new SpriteRenderer(Pictures.Find("Icons/Target")) { SortingLayer = SortingLayers.MARKERS });
        sight.AddComponent(new Animator(
            new AnimationClip(TargetIndicatorController.ANIMATION_STATE, ClosingTimeInS, CloseIn) { Next = Turning },
            new AnimationClip(Turning, QuarterTurnTimeInS, Turn) { IsLooping = true })
        {
            IsUnscaled = true,
        });
        return sight.AddComponent<TargetIndicatorController>();

        void CloseIn(float time) => sight.Transform.LocalScale = new Vector3(new Vector2(1 + 3 * (1 - time) * (1 - time)), 1);

        void Turn(float time) => sight.Transform.LocalRotation = new Rotation(-90 * time, IsMirrored: false);
    }
}
