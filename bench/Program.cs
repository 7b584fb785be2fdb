/*
 * Finds the classes that implement IBenchmark, makes one of each and runs those named in the
 * arguments, or all of them without arguments, in order of name.
 */
using Ironwake.Bench;

// dotnet run --project bench -c Release [NAME…]
IBenchmark[] benchmarks =
[
    .. typeof(IBenchmark).Assembly.GetTypes()
        .Where(type => type.IsClass && type.IsAssignableTo(typeof(IBenchmark)))
        .Select(type => (IBenchmark)Activator.CreateInstance(type)!)
        .OrderBy(benchmark => benchmark.Name, StringComparer.Ordinal),
];

// Case does not matter, and an unknown name is passed over if another one matches.
IBenchmark[] chosen = args.Length == 0
    ? benchmarks
    : [.. benchmarks.Where(benchmark => args.Contains(benchmark.Name, StringComparer.OrdinalIgnoreCase))];
if (chosen.Length == 0)
{
    Console.Error.WriteLine($"Choose from {string.Join(", ", benchmarks.Select(benchmark => benchmark.Name))}.");
    return 1;
}

Table table = new();
foreach (IBenchmark benchmark in chosen)
    benchmark.Run(table);
return 0;
