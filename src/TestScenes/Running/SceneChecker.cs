using Ironwake.Scenes.Test.Screens.Gallery;

namespace Ironwake.Scenes.Test.Running;

/// <summary>Lets scenes judge themselves. One that expects nothing must at least run, and its buttons work, without an error.</summary>
internal static class SceneChecker
{
    private const float PlainRunInS = 6;
    private const float TimeForControlInS = 0.5f;
    private const int MostLinesOfError = 8;

    /// <returns>Whether all have passed.</returns>
    public static bool CheckAll(IReadOnlyList<TestScene> scenes)
    {
        int failed = 0;
        foreach (TestScene scene in scenes)
        {
            List<string> seen = [];
            if ((scene is GalleryScene screen ? GalleryChecker.Check(screen) : Check(scene, seen)) is { } fault)
            {
                failed++;
                Console.WriteLine($"FAILED: {scene.Name}: {string.Join('\n', fault.Split('\n').Take(MostLinesOfError))}");
            }
            else
            {
                Console.WriteLine($"OK: {scene.Name}: {(seen.Count > 0 ? string.Join("; ", seen) : "runs")}");
            }
        }

        Console.WriteLine($"{scenes.Count - failed} passed, {failed} failed");
        return failed == 0;
    }

    /// <returns>What is wrong, if anything is.</returns>
    private static string? Check(TestScene scene, List<string> seen)
    {
        WindowlessRun run = new(scene);
        string? fault;
        try
        {
            fault = scene.Expectations.Count > 0 ? Judge(run, scene.Expectations, seen) : TryOut(run);
        }
        catch (Exception exception)
        {
            fault = exception.ToString();
        }

        // What goes wrong while the scene is taken down counts too.
        run.Dispose();
        return run.Error ?? fault;
    }

    private static string? Judge(WindowlessRun run, List<Expectation> expectations, List<string> seen)
    {
        foreach ((Timing timing, float seconds, string what, Func<SceneComponent, bool> isTrue) in expectations)
        {
            if (run.Error is not null || run.Opener?.God is not { } god)
                return "the scene is not there";

            bool isMet = timing switch
            {
                Timing.Within => run.Run(seconds, until: () => isTrue(god)),
                Timing.Throughout => !run.Run(seconds, until: () => !isTrue(god)),
                Timing.After => !run.Run(seconds) && isTrue(god),
                _ => throw new ArgumentOutOfRangeException(nameof(expectations), timing, null),
            };
            if (!isMet)
                return $"at {run.Time:0.0} s it is not so that {what}";
            if (what != "")
                seen.Add($"{what} ({run.Time:0.0} s)");
        }

        return null;
    }

    private static string? TryOut(WindowlessRun run)
    {
        run.Run(PlainRunInS);
        for (int i = 0; run.Error is null && i < run.Opener?.Controls.Count; i++)
        {
            run.Opener.Controls[i].Press();
            run.Run(TimeForControlInS);
        }

        return null;
    }
}
