/*
 * Answers questions about the machine through one shared instance, which is created when Instance
 * is first read.
 */
namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>The machine on which the game runs.</summary>
public sealed class SystemInfoIW : ISystemInfo
{
    private static ISystemInfo? _instance;

    private SystemInfoIW() { }

    public static ISystemInfo Instance => _instance ??= new SystemInfoIW();

    public bool IsHandheld => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();
}
