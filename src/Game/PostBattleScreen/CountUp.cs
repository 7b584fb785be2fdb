using Ironwake.Engine;

namespace Ironwake.PostBattleScreen;

/// <summary>Counts figures up in steps. After <see cref="Skip"/> a new count lands on its end at once; a running one keeps its pace.</summary>
/// <param name="timeStep">How long a count of the usual length takes, in seconds.</param>
public sealed class CountUp(float timeStep)
{
    private const int Steps = 24;
    private const float BarStepPeriodInS = 0.015f;

    private bool _isSkipped;

    public void Skip() => _isSkipped = true;

    public IEnumerator<Wait> Figure(long from, long to, Action<long> show) => Interpolate(from, to, Steps, timeStep, show);

    /// <summary>Twice as many steps, in twice the time.</summary>
    public IEnumerator<Wait> LongFigure(long from, long to, Action<long> show) => Interpolate(from, to, 2 * Steps, 2 * timeStep, show);

    /// <summary>A third of the steps, for a figure of which only the first digits are shown.</summary>
    public IEnumerator<Wait> CoarseFigure(long from, long to, Action<long> show) => Interpolate(from, to, Steps / 3, timeStep, show);

    public IEnumerator<Wait> Bar(long from, long to, Action<long> show) => Interpolate(from, to, Steps, Steps * BarStepPeriodInS, show);

    private IEnumerator<Wait> Interpolate(long from, long to, int steps, float seconds, Action<long> show)
    {
        if (_isSkipped)
        {
            show(to);
            yield break;
        }

        for (int step = 1; step <= steps; step++)
        {
            show(from + (to - from) * step / steps);
            yield return Wait.Seconds(seconds / steps);
        }
    }
}
