using Ironwake.Utils.BattleScene.Update;
using Ironwake.Utils.Threading;

namespace Ironwake.Utils.Factories;

/// <summary>What the services of a battle need of its scene.</summary>
public interface IBattleSceneComponents
{
    /// <summary>Waits in game time.</summary>
    IDeferrer Deferrer { get; }

    IDeferrer RealTimeDeferrer { get; }

    IUpdaterProvider UpdaterProvider { get; }
}
