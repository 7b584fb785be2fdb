using System.Globalization;
using System.Runtime.InteropServices;
using Microsoft.Win32;

namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>The machine on which the game runs.</summary>
public sealed class SystemInfoIW : ISystemInfo
{
    private SystemInfoIW() { }

    /// <summary>A test that puts another machine in its place puts this one back.</summary>
    public static ISystemInfo Instance { get; internal set; } = new SystemInfoIW();

    public bool IsHandheld => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();
}

/// <summary>What the game knows about the machine.</summary>
public interface ISystemInfo
{
    /// <summary>True on telephones and tablets.</summary>
    bool IsHandheld { get; }
}

/// <summary>What the system tells of its processor.</summary>
internal static class ProcessorInfo
{
    private const string WindowsKey = @"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\CentralProcessor\0";

    /// <summary>The highest frequency, in Hz. Apple's own processors have none.</summary>
    private const string MacName = "hw.cpufrequency_max";

    /// <summary>The highest frequency, in kHz. The present one says little: an idle processor slows down.</summary>
    private const string LinuxFile = "/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq";

    /// <summary>The present frequency of each core, in MHz. A virtual machine has no more to tell.</summary>
    private const string LinuxCores = "/proc/cpuinfo";

    /// <summary>0 where the system doesn't tell.</summary>
    public static int ReadFrequencyInMHz()
    {
        try
        {
            if (OperatingSystem.IsWindows())
                return Registry.GetValue(WindowsKey, "~MHz", null) as int? ?? 0;
            if (OperatingSystem.IsMacOS())
                return ReadMacFrequency();
            return File.Exists(LinuxFile)
                ? int.Parse(File.ReadAllText(LinuxFile), CultureInfo.InvariantCulture) / 1000
                : FindFastestCore(File.ReadLines(LinuxCores));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or FormatException)
        {
            return 0;
        }
    }

    private static int FindFastestCore(IEnumerable<string> cores) => cores
        .Where(line => line.StartsWith("cpu MHz"))
        .Select(line => (int)float.Parse(line[(line.IndexOf(':') + 1)..], CultureInfo.InvariantCulture))
        .DefaultIfEmpty()
        .Max();

    private static int ReadMacFrequency()
    {
        nint size = sizeof(long);
        return GetSystemValue(MacName, out long hertz, ref size, 0, 0) == 0 ? (int)(hertz / 1_000_000) : 0;
    }

    [DllImport("libc", EntryPoint = "sysctlbyname")]
    private static extern int GetSystemValue(string name, out long value, ref nint size, nint newValue, nint newSize);
}
