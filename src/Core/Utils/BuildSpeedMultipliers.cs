namespace Ironwake.Utils;

/// <summary>
/// How fast cruisers build. A name says which fraction or multiple of the player's normal speed it is; the values
/// stand alone and are not multiplied with <see cref="DEFAULT"/> again.
/// </summary>
public static class BuildSpeedMultipliers
{
    public const float HALF_DEFAULT = 1;
    public const float POINT_65_DEFAULT = 1.3f;
    public const float POINT_7_DEFAULT = 1.4f;
    public const float POINT_93_DEFAULT = 1.86f;
    public const float DEFAULT = 2;
    public const float ONE_AND_A_QUARTER_DEFAULT = 2.5f;
    public const float ONE_AND_A_HALF_DEFAULT = 3;
    public const float DEFAULT_TUTORIAL = 3;
    public const float FAST = 50;
    public const float VERY_FAST = 500;
}
