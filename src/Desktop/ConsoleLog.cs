using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Ironwake.Engine;
using Raylib_cs;

namespace Ironwake.Desktop;

/// <summary>Writes every log line with its level to standard error, those of the window library too.</summary>
internal static class ConsoleLog
{
    public static unsafe void Start()
    {
        Log.Written += static line => Console.Error.WriteLine($"{line.Level}: {line.Text}");
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Trace);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe void Trace(int level, sbyte* format, sbyte* arguments)
    {
        // What the library calls an error is a feature that it does without; the program decides what that means.
        string text = Logging.GetLogMessage((nint)format, (nint)arguments);
        if (level >= (int)TraceLogLevel.Warning)
            Log.Warning(text);
        else
            Log.Information(text);
    }
}
