using Ironwake.Data;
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
internal abstract partial class TestGodBase : SceneComponent
{
    public float BuildSpeedMultiplier { get; init; } = HelperFactory.DEFAULT_BUILD_SPEED_MULTIPLIER;

    protected IUpdaterProvider UpdaterProvider { get; private set; } = null!;

    /// <summary>The one that the set-up is given.</summary>
    protected Helper Helper { get; private set; } = null!;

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
}
