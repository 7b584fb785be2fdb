using Ironwake.Engine;

namespace Ironwake.Content.Tests;

public sealed class SceneTests
{
    [Fact]
    public void Every_scene_loads_runs_and_draws_without_an_error()
    {
        List<string> errors = [];
        Action<LogLine> listener = line =>
        {
            if (line.Level == LogLevel.Error)
                errors.Add(line.Text);
        };
        Log.Written += listener;
        try
        {
            using GameHost host = new();
            GameContent.Load(host);
            host.TakeMainThread();
            foreach (string name in host.Scenes.KnownNames)
            {
                host.Scenes.LoadAsync(name).Forget(name);
                for (int frame = 0; frame < 10; frame++)
                    host.Advance();
                if (host.Drawing.BuildFrame().Indices.IsEmpty)
                    errors.Add($"{name} shows nothing.");
            }
        }
        finally
        {
            Log.Written -= listener;
        }

        Assert.Empty(errors);
    }
}
