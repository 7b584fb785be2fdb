using Ironwake.Engine;

namespace Ironwake.Utils.Threading;

/// <summary>Waits in real time, whatever the game's speed is.</summary>
public sealed class RealTimeDeferrer : SceneDeferrer
{
    protected override Wait WaitFor(float delayInS) => Wait.RealSeconds(delayInS);
}
