/*
 * Holds the battle's services in static properties, so that code can reach them without being
 * handed a reference. Those that start as null must be assigned before anything reads them.
 */
using Ironwake.Data.Settings;
using Ironwake.Targets.Factories;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.BattleScene.Update;
using Ironwake.Utils.Threading;

namespace Ironwake.Utils.Factories;

/// <summary>The services of the running battle.</summary>
public static class FactoryProvider
{
    /// <summary>What this device has to do with the battle.</summary>
    public static IBattleRole Role { get; private set; } = LoneBattleRole.Instance;

    /// <summary>
    /// Null until assigned, despite its non-nullable type: null! only quiets the compiler.
    /// </summary>
    public static SettingsManager SettingsManager { get; internal set; } = null!;

    public static ISoundFactoryProvider Sound { get; internal set; } = null!;

    public static TargetFactoriesProvider Targets { get; internal set; } = new();

    public static IUpdaterProvider UpdaterProvider { get; internal set; } = null!;

    public static DeferrerProvider DeferrerProvider { get; internal set; } = null!;
}
