namespace Ironwake.Data.Static;

public static partial class StaticData
{
    private static readonly string[] Dividers = ["scoredivider", "creditdivider"];

    private static readonly Dictionary<string, int> UsualGameConfigs = new()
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

    /// <summary>
    /// How a battle's result turns into coins and credits. What a new table leaves out has its usual value, and so has
    /// a divider that can't work.
    /// </summary>
    public static IReadOnlyDictionary<string, int> GameConfigs
    {
        get => Built(field);
        set => field = Completed(value);
    }

    /// <summary>How enemies taunt the player during a battle.</summary>
    public static HeckleConfig DefaultHeckleConfig { get => Built(field); private set; }

    private static Dictionary<string, int> Completed(IReadOnlyDictionary<string, int> configs)
    {
        Dictionary<string, int> complete = new(configs);
        foreach ((string name, int usual) in UsualGameConfigs)
        {
            if (!complete.TryGetValue(name, out int given) || given < 1 && Dividers.Contains(name))
                complete[name] = usual;
        }

        return complete;
    }

    private static void BuildConfiguration()
    {
        GameConfigs = UsualGameConfigs;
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
