using System.Globalization;
using Microsoft.Win32;

namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>What the system tells of its processor.</summary>
internal static class ProcessorInfo
{
    private const string WindowsKey = @"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\CentralProcessor\0";

    /// <summary>The highest frequency, in kHz. The present one says little: an idle processor slows down.</summary>
    private const string LinuxFile = "/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq";

    /// <summary>0 where the system doesn't tell.</summary>
    public static int ReadFrequencyInMHz()
    {
        try
        {
            if (OperatingSystem.IsWindows())
                return Registry.GetValue(WindowsKey, "~MHz", null) as int? ?? 0;
            return int.TryParse(File.ReadAllText(LinuxFile), CultureInfo.InvariantCulture, out int kHz) ? kHz / 1000 : 0;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return 0;
        }
    }
}
