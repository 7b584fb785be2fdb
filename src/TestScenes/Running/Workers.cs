using System.Diagnostics;
using System.Text.Json;

namespace Ironwake.Scenes.Test.Running;

/// <summary>Shares jobs among copies of this program, because one process can only run one host at a time.</summary>
internal static class Workers
{
    /// <summary>Tells a copy its number, from 0, and how many there are.</summary>
    private const string Variable = "IRONWAKE_WORKER";

    private const char Separator = '\t';

    /// <param name="nameOf">No two jobs have the same name.</param>
    /// <param name="leastOfAWorker">Starting a copy takes about as long as so many jobs.</param>
    /// <returns>What each job has come to, by its name. Those of a copy that has died are missing.</returns>
    public static IEnumerable<(string Name, TResult Result)> Share<TJob, TResult>(
        IReadOnlyCollection<TJob> jobs, Func<TJob, string> nameOf, Func<TJob, TResult> work, int leastOfAWorker = 1)
    {
        // A copy has come here by the same arguments, so it has the same jobs. It prints what its share comes to, and ends.
        if (Environment.GetEnvironmentVariable(Variable)?.Split(Separator) is [var worker, var workers])
        {
            foreach (TJob job in jobs.Where((_, i) => i % int.Parse(workers) == int.Parse(worker)))
                Console.WriteLine(nameOf(job) + Separator + JsonSerializer.Serialize(work(job)));
            Environment.Exit(0);
        }

        int count = Math.Min(Environment.ProcessorCount, jobs.Count / leastOfAWorker);
        if (count <= 1)
            return jobs.Select(job => (nameOf(job), work(job)));

        Task<string>[] copies = [.. Enumerable.Range(0, count).Select(i => Task.Run(() => RunCopy($"{i}{Separator}{count}")))];
        return copies
            .SelectMany(copy => copy.Result.Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries))
            .Select(line => line.Split(Separator))
            .Select(line => (line[0], JsonSerializer.Deserialize<TResult>(line[1])!));
    }

    private static string RunCopy(string share)
    {
        string program = Environment.ProcessPath!;
        string[] arguments = Environment.GetCommandLineArgs();
        bool isAssembly = Path.GetFileNameWithoutExtension(program) == "dotnet";
        using Process process = Process.Start(new ProcessStartInfo(program, isAssembly ? arguments : arguments[1..])
        {
            RedirectStandardOutput = true,
            Environment = { [Variable] = share },
        })!;
        string output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return output;
    }
}
