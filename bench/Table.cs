using System.Globalization;

namespace Ironwake.Bench;

/// <summary>What the benchmarks print: a line for each value that was measured in this run.</summary>
internal sealed class Table
{
    public void Add(string what, double value, string unit) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{what,-56}{value,14:#,0.###} {unit}"));
}
