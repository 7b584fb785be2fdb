using System.Runtime.InteropServices;

namespace Ironwake.Desktop;

/// <summary>How the C library hands out the memory of pictures, ours and the graphics driver's.</summary>
internal static class LinuxMemory
{
    // M_MMAP_THRESHOLD
    private const int SmallestOwnBlockOption = -3;
    private const int SmallestOwnBlockInBytes = 256 * 1024;

    /// <summary>Left to itself, the library soon keeps freed blocks of up to 32 MB for later, for each thread apart.</summary>
    public static unsafe void ReturnLargeBlocksAtOnce()
    {
        if (OperatingSystem.IsLinux()
            && NativeLibrary.TryLoad("libc.so.6", out nint library)
            && NativeLibrary.TryGetExport(library, "mallopt", out nint setOption))
        {
            ((delegate* unmanaged[Cdecl]<int, int, int>)setOption)(SmallestOwnBlockOption, SmallestOwnBlockInBytes);
        }
    }
}
