namespace Ironwake.Bench;

/// <summary>Measures one thing. Every class that implements it and can be made without arguments is found and run.</summary>
internal interface IBenchmark
{
    /// <summary>A word to choose the benchmark by on the command line.</summary>
    string Name { get; }

    void Run(Table table);
}
