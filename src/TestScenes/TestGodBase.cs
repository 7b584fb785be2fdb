using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Data;
using Ironwake.Engine.Drawing;
using Ironwake.Targets.TargetFinders;
using Ironwake.UI.BattleScene;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Threading;

namespace Ironwake.Scenes.Test;

/// <summary>
/// Directs a test scene: it provides the services that battle objects expect, and then lets the scene set itself up.
/// Its public methods without parameters become the scene's buttons.
/// </summary>
internal abstract class TestGodBase : SceneComponent
{
    private BuildableInitialisationArgs? _left;
    private BuildableInitialisationArgs? _right;

    public float BuildSpeedMultiplier { get; init; } = HelperFactory.DEFAULT_BUILD_SPEED_MULTIPLIER;

    protected IUpdaterProvider UpdaterProvider { get; private set; } = null!;

    /// <summary>The one that the set-up is given.</summary>
    protected Helper Helper { get; private set; } = null!;

    /// <summary>The blues, who face right. Their stand-in cruiser is the enemy of <see cref="Right"/>'s.</summary>
    protected BuildableInitialisationArgs Left => _left ?? CreateSides().Left;

    /// <summary>The reds, who face left.</summary>
    protected BuildableInitialisationArgs Right => _right ?? CreateSides().Right;

    protected Camera MainCamera => All<Camera>()[0];

    /// <summary>Everything of a kind in the scene, also what sleeps or is destroyed and hidden.</summary>
    public List<T> All<T>() where T : class => SceneObject.Scene!.FindAll<T>(includeInactive: true);

    /// <summary>The first of <see cref="All{T}"/>.</summary>
    public T Find<T>() where T : class => SceneObject.Scene!.Find<T>(includeInactive: true)
        ?? throw new InvalidOperationException($"The scene holds no {typeof(T).Name}.");

    protected sealed override void OnCreated() => StartAsync().Forget($"Setting up {GetType().Name}");

    protected override void OnGone() => FactoryProvider.Clear();

    /// <summary>What must sleep until the set-up has ended. Placed buildables sleep until they are initialised anyway.</summary>
    protected virtual List<SceneObject> GetStageObjects() => [];

    protected virtual Task<Helper> CreateHelperAsync(IUpdaterProvider updaterProvider) => Task.FromResult(
        HelperFactory.CreateHelper(
            buildSpeedMultiplier: BuildSpeedMultiplier,
            deferrer: GetComponent<TimeScaleDeferrer>(),
            realTimeDeferrer: GetComponent<RealTimeDeferrer>(),
            updaterProvider: updaterProvider));

    protected virtual void Setup(Helper helper) { }

    protected virtual Task SetupAsync(Helper helper) => Task.CompletedTask;

    /// <summary>Initialises a buildable with stand-in cruisers of its own, and starts its construction.</summary>
    protected T Begin<T>(T buildable, Faction faction = Faction.Blues, Direction direction = Direction.Right)
        where T : IBuildable =>
        Begin(buildable, new BuildableInitialisationArgs(Helper, faction, parentCruiserDirection: direction));

    /// <summary>Initialises a buildable for a side and starts its construction. The side's enemy learns of it.</summary>
    protected T Begin<T>(T buildable, BuildableInitialisationArgs side) where T : IBuildable
    {
        Helper.Begin(buildable, side);
        return buildable;
    }

    /// <summary>Makes a barrel that belongs to no turret fire at a target.</summary>
    /// <param name="filter">What its shots can hit; nothing if left out.</param>
    /// <param name="angleCalculator">Straight aim if left out.</param>
    protected Task AimAt(BarrelController barrel, ITarget target, ITargetFilter? filter = null, IAngleCalculator? angleCalculator = null)
    {
        barrel.StaticInitialise();
        barrel.Target = target;
        return barrel.InitialiseAsync(
            Helper.CreateBarrelControllerArgs(barrel, UpdaterProvider.PerFrameUpdater, filter, angleCalculator: angleCalculator));
    }

    /// <summary>Does something again and again in game time, until the routine is stopped.</summary>
    /// <param name="firstAfter">The first wait; as long as the others if left out.</param>
    protected Routine Every(float seconds, Action action, float? firstAfter = null)
    {
        return StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            for (float wait = firstAfter ?? seconds; ; wait = seconds)
            {
                yield return Wait.Seconds(wait);
                action();
            }
        }
    }

    private static void SetActiveness(List<SceneObject> objects, bool isActive)
    {
        foreach (SceneObject stageObject in objects)
            stageObject.IsActive = isActive;
    }

    private async Task StartAsync()
    {
        List<SceneObject> stageObjects = GetStageObjects();
        SetActiveness(stageObjects, false);

        UpdaterProvider updaterProvider = SceneObject.GetRequiredComponent<UpdaterProvider>();
        updaterProvider.Initialise();
        UpdaterProvider = updaterProvider;
        FactoryProvider.InitialiseForTests(updaterProvider, GetComponent<TimeScaleDeferrer>(), GetComponent<RealTimeDeferrer>());
        FactoryProvider.SettingsManager = DataProvider.SettingsManager;
        PrefabFactory.UIManager = new UIManager();

        Helper = await CreateHelperAsync(updaterProvider);
        Setup(Helper);
        await SetupAsync(Helper);
        SetActiveness(stageObjects, true);
    }

    private (BuildableInitialisationArgs Left, BuildableInitialisationArgs Right) CreateSides() =>
        (_left, _right) = Helper.CreateSides();
}
