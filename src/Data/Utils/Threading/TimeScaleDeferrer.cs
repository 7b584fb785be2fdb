using Ironwake.Engine;

namespace Ironwake.Utils.Threading;

/// <summary>Waits in game time, which stands still while the game is paused.</summary>
public sealed class TimeScaleDeferrer : SceneDeferrer
{
    protected override Wait WaitFor(float delayInS) => Wait.Seconds(delayInS);
}
