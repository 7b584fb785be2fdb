using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Ironwake.Engine;
using Raylib_cs;

namespace Ironwake.Desktop;

/// <summary>Writes log lines with their level to standard error, those of the window library too.</summary>
internal static class ConsoleLog
{
    private const TraceLogLevel LeastLevel = TraceLogLevel.Warning;

    // No screen, no OpenGL, too old an OpenGL.
    private static readonly string[] FatalLines = ["GLFW: Failed to initialize", "GLFW: Error: 65542", "GLFW: Error: 65543"];

    /// <summary>Warnings and errors are always shown.</summary>
    public static bool ShowsInformation { get; set; } = true;

    public static unsafe void Start()
    {
        Log.Written += Write;
        Raylib.SetTraceLogLevel(LeastLevel);
        Raylib.SetTraceLogCallback(&Trace);
        SilenceLinuxSound();
    }

    /// <summary>Does something of whose failure the caller tells in its own words.</summary>
    public static void Quietly(Action attempt)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        attempt();
        Raylib.SetTraceLogLevel(LeastLevel);
    }

    private static void Write(LogLine line)
    {
        if (ShowsInformation || line.Level != LogLevel.Information)
            Console.Error.WriteLine($"{line.Level}: {line.Text}");
    }

    /// <summary>ALSA writes eight lines to standard error for each device that it tries in vain.</summary>
    private static unsafe void SilenceLinuxSound()
    {
        // The library is never freed: it would forget the handler.
        if (OperatingSystem.IsLinux()
            && NativeLibrary.TryLoad("libasound.so.2", out nint library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint setHandler))
        {
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore() { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe void Trace(int level, sbyte* format, sbyte* arguments)
    {
        // What the library calls an error is a feature that it does without; the program decides what that means.
        string text = Logging.GetLogMessage((nint)format, (nint)arguments);
        if (level >= (int)TraceLogLevel.Warning)
            Log.Warning(text);
        else
            Log.Information(text);

        // Without a window the library would go on and crash before anybody could ask it.
        if (FatalLines.Any(line => text.StartsWith(line, StringComparison.Ordinal)))
        {
            Log.Error(GameWindow.CannotOpen);
            Environment.Exit(1);
        }
    }
}
