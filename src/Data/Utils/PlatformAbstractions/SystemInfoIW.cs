namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>The machine on which the game runs.</summary>
public sealed class SystemInfoIW : ISystemInfo
{
    private SystemInfoIW() { }

    /// <summary>A test that puts another machine in its place puts this one back.</summary>
    public static ISystemInfo Instance { get; internal set; } = new SystemInfoIW();

    public bool IsHandheld => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();
}
