/*
 * Turns a TestScene into a running scene. Open registers a scene that holds only this component
 * and starts loading it; OnCreated then resets what scenes share, makes the camera and has Fill
 * build the rest. The god that the description returns becomes a component of the same object, and
 * its suitable public methods become Controls. SceneChecker reads God and Controls, and a
 * ScenePanel shows the controls when someone is watching.
 */
using System.Reflection;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Data;
using Ironwake.Engine.Drawing;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.Threading;

namespace Ironwake.Scenes.Test.Running;

/// <summary>Turns a description into objects, as soon as its empty scene is the active one.</summary>
/// <param name="isWatched">Whether anyone looks. If not, backdrop and buttons are left out.</param>
internal sealed class SceneOpener(TestScene description, bool isWatched) : SceneComponent
{
    private const int Seed = 1;
    private const string Skyline = "Dubai";
    private static readonly Range<float> BackdropSizes = new(3, 28.5f);

    /// <summary>Nothing if the description has failed.</summary>
    public SceneComponent? God { get; private set; }

    public IReadOnlyList<(string Name, Action Press)> Controls { get; private set; } = [];

    /// <summary>How many scenes were asked for so far.</summary>
    public static int NumOfOpened { get; private set; }

    /// <summary>The scene is there after the next frame, and can be loaded again by its name.</summary>
    public static void Open(TestScene description, bool isWatched)
    {
        NumOfOpened++;
        SceneDirector scenes = GameHost.Current.Scenes;
        // The callback makes a new opener at each load, so a repeated scene starts without the god
        // and controls of its last run.
        scenes.Register(description.Name, scene => scene.Create("God").AddComponent(new SceneOpener(description, isWatched)));
        scenes.LoadAsync(description.Name).Forget($"Scene {description.Name}");
    }

    protected override void OnCreated()
    {
        // Mode, clock and pool do not belong to a single scene, so they are reset before anything
        // is built. Otherwise a scene could depend on which one ran before it.
        ApplicationModel.Mode = GameMode.Campaign;
        GameHost.Current.Clock.TimeScale.Set(TimeScale.Game, 1);
        PrefabFactory.ClearPool();

        Scene scene = SceneObject.Scene!;
        SceneObject cameraObject = scene.Create("Camera");
        Camera camera = cameraObject.AddComponent<Camera>();
        if (isWatched)
        {
            AddBackdrop(scene, camera);
            cameraObject.AddComponent<FreeView>();
        }

        Stage stage = new(scene.Create("Stage"), camera);
        try
        {
            // An exception still goes on to the caller after the panel is added. God is null and
            // Controls empty if the description itself has failed.
            Fill(stage);
        }
        finally
        {
            // Also a scene that has failed can be left.
            if (isWatched)
                SceneObject.AddComponent(new ScenePanel(description, Controls, stage.ShowsPanel));
        }
    }

    private static void AddBackdrop(Scene scene, Camera camera)
    {
        SceneObject backdrop = Backdrop.Build(Skies.Sunrise);
        scene.Add(backdrop);
        backdrop.GetRequiredComponent<CloudInitialiser>()
            .InitialiseAsync(new BackgroundImageStats(Skyline, 0, Colour.White), new CameraIW(camera), BackdropSizes)
            .Forget("Backdrop");
    }

    /// <summary>
    /// Offers public void methods without parameters, such as FireMissile, as buttons. The base
    /// definition is where a method was first declared, so an override of something from another
    /// assembly is left out even if the god overrides it here.
    /// </summary>
    private static IEnumerable<(string Name, Action Press)> FindControls(SceneComponent god) => god.GetType()
        .GetMethods(BindingFlags.Public | BindingFlags.Instance)
        .Where(method => method.GetBaseDefinition().DeclaringType!.Assembly == typeof(SceneOpener).Assembly)
        .Where(method => method.ReturnType == typeof(void) && method.GetParameters().Length == 0 && !method.IsGenericMethod)
        .Select(method => (method.Name, method.CreateDelegate<Action>(god)));

    private void Fill(Stage stage)
    {
        // Fixed seeds give the same random numbers at each opening. They are set before Build, so
        // that whatever it draws is repeatable too.
        RandomGenerator.Seed(Seed);
        LookRandom.Seed(Seed);
        // Has to be there before the god, whose setup may subscribe to an updater, as
        // LaserEmitterTestGod does.
        UpdaterProvider.AddTo(SceneObject);
        SceneObject.AddComponent<TimeScaleDeferrer>();
        SceneObject.AddComponent<RealTimeDeferrer>();

        SceneComponent god = description.Build(stage);
        // Only after Build is it known what the camera has to show.
        stage.FitCamera();
        God = SceneObject.AddComponent(god);
        Controls = [.. FindControls(god)];
    }
}
