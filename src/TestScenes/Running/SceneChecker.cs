/*
 * Checks the scenes whose names begin with a prefix, and prints a verdict for each and the totals.
 * CheckAll shares them among workers, where Describe turns a scene into one verdict text. Check
 * runs a scene without a window: Judge goes through the expectations in order, and if all are met,
 * every button is pressed. Gallery scenes go to GalleryChecker instead.
 */
using Ironwake.Scenes.Test.Screens.Gallery;

namespace Ironwake.Scenes.Test.Running;

/// <summary>Lets scenes judge themselves. Also one that expects nothing must run, and its buttons work, without an error.</summary>
internal static class SceneChecker
{
    /// <summary>
    /// CheckAll tells a pass from a failure by this beginning alone, so only passes may carry it.
    /// </summary>
    private const string Passed = "OK: ";
    private const int LeastScenesOfAWorker = 30;
    private const float PlainRunInS = 6;
    private const float TimeForControlInS = 0.5f;
    private const int MostLinesOfError = 8;

    /// <returns>Whether all have passed. A scene whose worker has died has not.</returns>
    public static bool CheckAll(string prefix)
    {
        List<TestScene> scenes = SceneCatalogue.BeginningWith(prefix);
        int passed = 0;
        foreach ((_, string verdict) in Workers.Share(scenes, scene => scene.Name, Describe, LeastScenesOfAWorker))
        {
            Console.WriteLine(verdict);
            passed += verdict.StartsWith(Passed, StringComparison.Ordinal) ? 1 : 0;
        }

        // Whatever is not a pass counts as failed, including a scene without a verdict.
        Console.WriteLine($"{passed} passed, {scenes.Count - passed} failed");
        return passed == scenes.Count;
    }

    private static string Describe(TestScene scene)
    {
        List<string> seen = [];
        // No fault means a pass. The list stays empty for gallery scenes and for those without
        // expectations, which are reported as "runs".
        return (scene is GalleryScene screen ? GalleryChecker.Check(screen) : Check(scene, seen)) is { } fault
            ? $"FAILED: {scene.Name}: {string.Join('\n', fault.Split('\n').Take(MostLinesOfError))}"
            : $"{Passed}{scene.Name}: {(seen.Count > 0 ? string.Join("; ", seen) : "runs")}";
    }

    /// <returns>What is wrong, if anything is.</returns>
    private static string? Check(TestScene scene, List<string> seen)
    {
        WindowlessRun run = new(scene);
        string? fault;
        try
        {
            // Without expectations Judge returns at once and no time would pass, so the scene is
            // run here.
            if (scene.Expectations.Count == 0)
                run.Run(PlainRunInS);
            fault = Judge(run, scene.Expectations, seen);
            if (fault is null)
                PressControls(run);
        }
        catch (Exception exception)
        {
            fault = exception.ToString();
        }

        // What goes wrong while the scene is taken down counts too.
        run.Dispose();
        // The scene's own error comes first, since an unmet expectation may be just its
        // consequence.
        return run.Error ?? fault;
    }

    private static string? Judge(WindowlessRun run, List<Expectation> expectations, List<string> seen)
    {
        foreach ((Timing timing, float seconds, string what, Func<SceneComponent, bool> isTrue) in expectations)
        {
            // Looked at anew before each expectation, because the run for the previous one may
            // have ended in an error.
            if (run.Error is not null || run.Opener?.God is not { } god)
                return "the scene is not there";

            // Within stops at the first moment the condition holds. Throughout stops at the first
            // moment it does not, and is met if that never comes. After lets the whole time pass
            // and looks only at the end.
            bool isMet = timing switch
            {
                Timing.Within => run.Run(seconds, until: () => isTrue(god)),
                Timing.Throughout => !run.Run(seconds, until: () => !isTrue(god)),
                Timing.After => !run.Run(seconds) && isTrue(god),
                _ => throw new ArgumentOutOfRangeException(nameof(expectations), timing, null),
            };
            if (!isMet)
                return $"at {run.Time:0.0} s it is not so that {what}";
            // An expectation without words is still judged, but not listed in the verdict.
            if (what != "")
                seen.Add($"{what} ({run.Time:0.0} s)");
        }

        return null;
    }

    private static void PressControls(WindowlessRun run)
    {
        // Without an opener the comparison with null is false, which ends the loop.
        for (int i = 0; run.Error is null && i < run.Opener?.Controls.Count; i++)
        {
            run.Opener.Controls[i].Press();
            run.Run(TimeForControlInS);
        }
    }
}
