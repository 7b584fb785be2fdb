namespace Ironwake.Data.Static;

public static partial class StaticData
{
    /// <summary>How a battle's result turns into coins and credits.</summary>
    public static IReadOnlyDictionary<string, int> GameConfigs { get => Built(field); set; }

    /// <summary>How enemies taunt the player during a battle.</summary>
    public static HeckleConfig DefaultHeckleConfig { get => Built(field); private set; }

    private static void BuildConfiguration()
    {
        GameConfigs = new Dictionary<string, int>
        {
            ["scoredivider"] = 10,
            ["creditdivider"] = 100,
            ["coin1threshold"] = 1000,
            ["coin2threshold"] = 2000,
            ["coin3threshold"] = 3000,
            ["coin4threshold"] = 4000,
            ["coin5threshold"] = 5000,
            ["creditmax"] = 1250,
        };
        DefaultHeckleConfig = new HeckleConfig
        {
            EnableHeckles = true,
            MaxHeckles = 3,
            MinTimeBeforeFirstHeckle = 1,
            MaxTimeBeforeFirstHeckle = 60,
            MinTimeBetweenHeckles = 180,
            EnableHealthThresholdHeckle = true,
            HeckleOnHealthThreshold = 0.1f,
        };
    }
}
