namespace Ironwake.Data.Static;

public static partial class StaticData
{
    /// <summary>The numbers by which points are divided, and their usual values.</summary>
    private static readonly (string Name, int Usual)[] Dividers = [("scoredivider", 10), ("creditdivider", 100)];

    /// <summary>
    /// How a battle's result turns into coins and credits. A new table may leave out anything but the dividers, which
    /// then have their usual values.
    /// </summary>
    public static IReadOnlyDictionary<string, int> GameConfigs
    {
        get => Built(field);
        set => field = WithWorkingDividers(value);
    }

    /// <summary>How enemies taunt the player during a battle.</summary>
    public static HeckleConfig DefaultHeckleConfig { get => Built(field); private set; }

    private static Dictionary<string, int> WithWorkingDividers(IReadOnlyDictionary<string, int> configs)
    {
        Dictionary<string, int> complete = new(configs);
        foreach ((string name, int usual) in Dividers)
        {
            if (complete.GetValueOrDefault(name) < 1)
                complete[name] = usual;
        }

        return complete;
    }

    private static void BuildConfiguration()
    {
        GameConfigs = new Dictionary<string, int>
        {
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
