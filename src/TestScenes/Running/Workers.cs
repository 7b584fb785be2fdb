using System.Diagnostics;

namespace Ironwake.Scenes.Test.Running;

/// <summary>Shares work among copies of this program, because one process can only run one host at a time.</summary>
internal static class Workers
{
    /// <summary>Each copy gets the arguments, then its own number from 0 and the number of all.</summary>
    /// <returns>The lines that they have printed.</returns>
    public static List<string> Run(int count, params string[] arguments)
    {
        Task<string>[] workers = [.. Enumerable.Range(0, count).Select(i => Task.Run(() => RunOne([.. arguments, $"{i}", $"{count}"])))];
        return [.. workers.SelectMany(worker => worker.Result.Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries))];
    }

    private static string RunOne(string[] arguments)
    {
        string program = Environment.ProcessPath!;
        if (Path.GetFileNameWithoutExtension(program) == "dotnet")
            arguments = [typeof(Workers).Assembly.Location, .. arguments];

        using Process process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
        string output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return output;
    }
}
