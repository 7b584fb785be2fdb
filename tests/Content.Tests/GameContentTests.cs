using Ironwake.Engine;

namespace Ironwake.Content.Tests;

public sealed class GameContentTests
{
    [Fact]
    public void EverythingThatIsKnownCanBeLoaded()
    {
        List<string> problems = [];
        Action<LogLine> listener = line =>
        {
            if (line.Level != LogLevel.Information)
                problems.Add(line.Text);
        };
        Log.Written += listener;
        try
        {
            using GameHost host = new();
            GameContent.Load(host);
            foreach (string address in host.Assets.Addresses)
            {
                try
                {
                    if (host.Assets.Load<object>(address) is Template template)
                        _ = template.Root;
                }
                catch (Exception exception)
                {
                    problems.Add($"{address}: {exception.Message}");
                }
            }
        }
        finally
        {
            Log.Written -= listener;
        }

        Assert.True(problems.Count == 0, string.Join(Environment.NewLine, problems));
    }
}
