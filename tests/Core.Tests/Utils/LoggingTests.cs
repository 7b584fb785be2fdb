#define ENABLE_LOGS

using Ironwake.Engine;
using Ironwake.Engine.Tests;
using Ironwake.Utils;

namespace Ironwake.Tests.Utils;

public sealed class LoggingTests : HostFixture
{
    private readonly List<LogLine> _lines = [];

    public LoggingTests() => Log.Written += _lines.Add;

    public override void Dispose()
    {
        Log.Written -= _lines.Add;
        base.Dispose();
    }

    [Fact]
    public void OnlySwitchedOnTagsAreWritten()
    {
        Logging.Log(Tags.CAMERA, "off");
        Logging.Verbose(Tags.ALWAYS, "too much");
        Logging.Log("Unknown", "unknown");
        Assert.Empty(_lines);

        Logging.Warn(Tags.GENERIC, "Low water", "Foo", @"C:\Bar.cs", 42);
        LogLine line = Assert.Single(_lines);
        Assert.Equal(LogLevel.Warning, line.Level);
        Assert.Matches(@"^\d\d:\d\d:\d\d\.\d{3} - Generic:  Bar\.cs:Foo\[42\]: Low water$", line.Text);
    }
}
