using Ironwake.Content.Recipes.Buildables;

namespace Ironwake.Content.Recipes.Ships;

/// <summary>How one part of a ship lies while it is folded, and when it moves from there to its place.</summary>
public sealed record FoldRow
{
    /// <summary>The name of one of the ship's parts.</summary>
    public required string Part { get; init; }

    /// <summary>The part that carries this one; none for the hull.</summary>
    public string? Parent { get; init; }

    /// <summary>What it turns and shrinks about.</summary>
    public required float PivotXInM { get; init; }

    public required float PivotYInM { get; init; }

    public required float FromInS { get; init; }
    public required float ToInS { get; init; }

    /// <summary>How far it is moved, turned and shrunk while it is folded.</summary>
    public float ShiftXInM { get; init; }

    public float ShiftYInM { get; init; }
    public float AngleInDegrees { get; init; }
    public float Scale { get; init; } = 1;

    /// <summary>How far it swings to and fro, like something alive.</summary>
    public float SwayInDegrees { get; init; }

    /// <summary>The names of the weapons that it carries.</summary>
    public IReadOnlyList<string> Weapons { get; init; } = [];

    public IReadOnlyList<LightRow> Lights { get; init; } = [];

    /// <summary>What can be hit of it.</summary>
    public BoxRow? Box { get; init; }
}
