namespace Ironwake.Utils;

/// <summary>Numbers on which the whole game agrees.</summary>
public static class Constants
{
    /// <summary>The number of player ranks.</summary>
    public const int RANK_COUNT = 34;

    /// <summary>The highest rank; they count from 0.</summary>
    public const int MAX_RANK = 33;

    /// <summary>Gravity in ballistic calculations, in m/s².</summary>
    public const float GRAVITY = 9.81f;

    /// <summary>The game's own, coarse pi: its tuning rests on it.</summary>
    public const float PI = 3.14f;

    public const int MS_PER_S = 1000;

    public const float MAX_ACCURACY = 1;

    /// <summary>The longest gap between the two clicks of a double click.</summary>
    public const float DEFAULT_DOUBLE_CLICK_THRESHOLD_IN_S = 0.5f;

    /// <summary>How many units a cruiser may have.</summary>
    public const int POPULATION_LIMIT = 30;

    /// <summary>The height of the sea's surface, in metres.</summary>
    public const float WATER_LINE = -1.4f;
}
