namespace Ironwake.Scenes.Test.Balancing.Tables;

/// <summary>Match-ups of one kind: each row's buildable on the left against each column's on the right.</summary>
/// <param name="Legend">How they are fought, and how a cell reads.</param>
/// <param name="LimitInS">When a fight that has no winner is called off.</param>
internal sealed record BalanceTable(string Name, string Legend, float LimitInS, IReadOnlyList<Pairing> Pairings)
{
    public string NameOf(Pairing pairing) => $"{Name}/{pairing.Row.Name}/{pairing.Column.Name}";
}

/// <summary>One cell of a table.</summary>
/// <param name="Build">Puts the one match-up on a stage, and returns its god.</param>
/// <param name="Measure">Fights for at most so many seconds at a time, and says in a few signs how it has gone.</param>
internal sealed record Pairing(Heading Row, Heading Column, Func<Stage, SceneComponent> Build, Func<float, string> Measure);

/// <summary>What stands at the head of a row or a column.</summary>
internal sealed record Heading(string Name, int CostInDroneS)
{
    public static implicit operator Heading(BuildableKey key) => new(key.PrefabName, (int)key.Template.CostInDroneS);

    public override string ToString() => CostInDroneS > 0 ? $"{Name} {CostInDroneS}" : Name;
}
