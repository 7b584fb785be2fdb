using Ironwake.Utils.Threading;

namespace Ironwake.Tests.AI;

/// <summary>Runs what is due when a test moves its clock.</summary>
internal sealed class SteppedDeferrer : IDeferrer
{
    private readonly List<(float DueInS, Action Action)> _waiting = [];

    public float NowInS { get; private set; }

    public void Defer(Action action, float delayInS) => _waiting.Add((NowInS + delayInS, action));

    public void Pass(float seconds)
    {
        float end = NowInS + seconds;
        while (_waiting.Count > 0 && _waiting.MinBy(entry => entry.DueInS) is var next && next.DueInS <= end)
        {
            _waiting.Remove(next);
            NowInS = next.DueInS;
            next.Action();
        }

        NowInS = end;
    }
}
