namespace Ironwake.Engine.Animation;

/// <summary>How a movement spreads over its time.</summary>
public enum Easing
{
    Linear,

    /// <summary>Begins slowly.</summary>
    In,

    /// <summary>Ends slowly.</summary>
    Out,

    /// <summary>Begins and ends slowly.</summary>
    InOut,

    /// <summary>Goes a little too far and comes back.</summary>
    Overshoot,
}

public static class EasingExtensions
{
    /// <summary>The part of the way that is done after a part of the time, both from 0 to 1.</summary>
    public static float Apply(this Easing easing, float time)
    {
        float left = 1 - time;
        return easing switch
        {
            Easing.Linear => time,
            Easing.In => time * time,
            Easing.Out => 1 - left * left,
            Easing.InOut => time * time * (3 - 2 * time),
            Easing.Overshoot => 1 - left * left * (2.7f * left - 1.7f),
            _ => throw new ArgumentOutOfRangeException(nameof(easing), easing, null),
        };
    }
}
