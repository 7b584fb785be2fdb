using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Threading;

namespace Ironwake.Scenes.Test.Utilities;

/// <summary>Makes helpers under which everything is built almost at once, unless a scene says otherwise.</summary>
internal static class HelperFactory
{
    public const int DEFAULT_NUM_OF_DRONES = 10;
    public const float DEFAULT_BUILD_SPEED_MULTIPLIER = 500;

    public static Helper CreateHelper(
        int numOfDrones = DEFAULT_NUM_OF_DRONES,
        float buildSpeedMultiplier = DEFAULT_BUILD_SPEED_MULTIPLIER,
        IDeferrer? deferrer = null,
        IDeferrer? realTimeDeferrer = null,
        IUpdaterProvider? updaterProvider = null) =>
        new(numOfDrones, buildSpeedMultiplier, deferrer, realTimeDeferrer, updaterProvider);
}
