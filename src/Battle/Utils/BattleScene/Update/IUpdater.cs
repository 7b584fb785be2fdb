using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Utils.BattleScene.Update;

/// <summary>A tick that battle objects subscribe to instead of running code of their own each frame.</summary>
public interface IUpdater : IDeltaTimeProvider
{
    event EventHandler? Updated;
}
