namespace Ironwake.Platform;

/// <summary>What the device offers beyond the engine. A program for another device sets its own before the first scene.</summary>
public static class PlatformServices
{
    public static IAnalyticsBridge Analytics { get; set; } = NoTelephone.Instance;

    public static IStoreAchievements Achievements { get; set; } = NoTelephone.Instance;

    public static IActivity Activity { get; set; } = NoTelephone.Instance;

    public static IAppActivation Activation { get; set; } = NoTelephone.Instance;

    public static void Reset() =>
        (Analytics, Achievements, Activity, Activation) = (NoTelephone.Instance, NoTelephone.Instance, NoTelephone.Instance, NoTelephone.Instance);
}
