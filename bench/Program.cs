using Ironwake.Bench;

// dotnet run --project bench -c Release [NAME…]
IEnumerable<IBenchmark> benchmarks = typeof(IBenchmark).Assembly.GetTypes()
    .Where(type => type.IsClass && type.IsAssignableTo(typeof(IBenchmark)))
    .Select(type => (IBenchmark)Activator.CreateInstance(type)!)
    .Where(benchmark => args.Length == 0 || args.Contains(benchmark.Name, StringComparer.OrdinalIgnoreCase))
    .OrderBy(benchmark => benchmark.Name, StringComparer.Ordinal);

Table table = new();
int count = 0;
foreach (IBenchmark benchmark in benchmarks)
{
    benchmark.Run(table);
    count++;
}

if (count > 0)
    return 0;
Console.Error.WriteLine($"No benchmark is called {string.Join(" or ", args)}.");
return 1;
