namespace Ironwake.Engine;

/// <summary>Why game time runs at another speed. Of several reasons the one with the greatest strength wins.</summary>
public sealed record TimeScaleReason(string Name, int Strength);

/// <summary>
/// The one owner of the speed of game time. A speed button, a menu and a choice screen each set and release
/// their own reason, so that none undoes another's pause.
/// </summary>
public sealed class TimeScale
{
    /// <summary>The speed of the game itself, weaker than every other reason.</summary>
    public static readonly TimeScaleReason Game = new("game", int.MinValue);

    private readonly Dictionary<TimeScaleReason, float> _scales = [];

    /// <summary>The speed in force: 1 is real time, 0 stands still.</summary>
    public float Value { get; private set; } = 1;

    /// <summary>Asks for a speed. One that is negative or no number is logged and counts as 0.</summary>
    public void Set(TimeScaleReason reason, float scale)
    {
        if (!(scale >= 0))
        {
            Log.Error($"Invalid TimeScale value: {scale}. Clamping to 0.");
            scale = 0;
        }

        _scales[reason] = scale;
        Refresh();
    }

    public void Release(TimeScaleReason reason)
    {
        if (_scales.Remove(reason))
            Refresh();
    }

    private void Refresh()
    {
        Value = 1;
        long strongest = long.MinValue;
        foreach ((TimeScaleReason reason, float scale) in _scales)
        {
            if (reason.Strength <= strongest)
                continue;
            strongest = reason.Strength;
            Value = scale;
        }
    }
}
