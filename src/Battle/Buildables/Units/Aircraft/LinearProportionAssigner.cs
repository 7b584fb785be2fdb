namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>Shares the proportions from 1 down to 0 evenly among options, and is slow to leave the one it has chosen.</summary>
public sealed class LinearProportionAssigner(int numOfOptions, float hysteresis = LinearProportionAssigner.DEFAULT_HYSTERESIS)
{
    public const float DEFAULT_HYSTERESIS = 0.08f;

    private int? _currentIndex;

    public int Assign(float proportion)
    {
        float rest = 1 - proportion;
        if (_currentIndex is { } current
            && rest >= (float)current / numOfOptions - hysteresis
            && rest <= (float)(current + 1) / numOfOptions + hysteresis)
        {
            return current;
        }

        _currentIndex = Math.Min((int)(rest * numOfOptions), numOfOptions - 1);
        return _currentIndex.Value;
    }

    public void Reset() => _currentIndex = null;
}
