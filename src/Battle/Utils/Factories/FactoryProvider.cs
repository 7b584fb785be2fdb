using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Drones.Feedback;
using Ironwake.Cruisers.Orders;
using Ironwake.Data.Settings;
using Ironwake.Targets;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.Threading;

namespace Ironwake.Utils.Factories;

/// <summary>
/// The services of the running battle. The scene fills them before anything is built, and they stay until the next
/// battle fills them anew.
/// </summary>
public static class FactoryProvider
{
    /// <summary>What this device has to do with the battle.</summary>
    public static BattleRole Role { get; internal set; } = BattleRole.Lone;

    public static BattleRules Rules => Role.Rules;

    /// <summary>Takes what the player tells the crew to do.</summary>
    public static IPlayerOrders Orders { get; internal set; } = new DirectOrders();

    public static SettingsManager SettingsManager { get; internal set; } = null!;

    public static TargetFactoriesProvider Targets { get; internal set; } = new();

    public static UnitPoolProvider UnitPools { get; internal set; } = new();

    public static DeferrerProvider DeferrerProvider { get; internal set; } = null!;

    public static IUpdaterProvider UpdaterProvider { get; internal set; } = null!;

    public static SoundFactoryProvider Sound { get; internal set; } = null!;

    public static IDroneFactory DroneFactory { get; internal set; } = null!;

    public static DroneMonitor DroneMonitor { get; internal set; } = null!;

    /// <summary>Nothing where nobody counts.</summary>
    public static IBattleStatistics? Statistics { get; internal set; }

    public static void Initialise(
        IBattleSceneComponents components,
        SettingsManager settingsManager,
        BattleRole role,
        IPlayerOrders orders,
        IBattleStatistics? statistics = null)
    {
        Role = role;
        Orders = orders;
        SettingsManager = settingsManager;
        Statistics = statistics;
        Fill(new DeferrerProvider(components.Deferrer, components.RealTimeDeferrer), components.UpdaterProvider);
        Sound = new SoundFactoryProvider(
            components.PrioritisedSoundPlayerAudioSource, components.UISoundsAudioSource, components.Deferrer);
    }

    /// <summary>Without a deferrer, everything that is put off happens at once.</summary>
    public static void InitialiseForTests(
        IUpdaterProvider updaterProvider, IDeferrer? deferrer = null, IDeferrer? realTimeDeferrer = null)
    {
        Role = BattleRole.Lone;
        Orders = new DirectOrders();
        deferrer ??= new ImmediateDeferrer();
        Fill(new DeferrerProvider(deferrer, realTimeDeferrer ?? deferrer), updaterProvider);
        Sound = SoundFactoryProvider.CreateSilent(deferrer);
    }

    public static void Clear()
    {
        Role = BattleRole.Lone;
        Orders = new DirectOrders();
        SettingsManager = null!;
        Targets = new TargetFactoriesProvider();
        UnitPools = new UnitPoolProvider();
        DeferrerProvider = null!;
        UpdaterProvider = null!;
        Sound = null!;
        DroneFactory = null!;
        DroneMonitor = null!;
        Statistics = null;
    }

    private static void Fill(DeferrerProvider deferrerProvider, IUpdaterProvider updaterProvider)
    {
        Targets = new TargetFactoriesProvider();
        UnitPools = new UnitPoolProvider();
        DeferrerProvider = deferrerProvider;
        UpdaterProvider = updaterProvider;
        DroneFactory = new DroneFactory();
        DroneMonitor = new DroneMonitor(DroneFactory);
    }
}

/// <summary>What the services of a battle need of its scene.</summary>
public interface IBattleSceneComponents
{
    /// <summary>Waits in game time.</summary>
    IDeferrer Deferrer { get; }

    IDeferrer RealTimeDeferrer { get; }

    IUpdaterProvider UpdaterProvider { get; }

    /// <summary>At the volume of alerts.</summary>
    IAudioSource PrioritisedSoundPlayerAudioSource { get; }

    /// <summary>At the volume of the interface, and heard while all else is paused.</summary>
    IAudioSource UISoundsAudioSource { get; }
}
