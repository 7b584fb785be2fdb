using Ironwake.Content.Recipes.Effects;

namespace Ironwake.Content.Recipes.Ships;

/// <summary>How a ship unfolds. Times count from the end of its lurking; it fights when the last fold is done.</summary>
public sealed record UnfoldingRow
{
    /// <summary>How long it stays folded if nobody provokes it.</summary>
    public float LurkingInS { get; init; }

    /// <summary>The moment at which the unfolding strikes, for a ship whose unfolding does.</summary>
    public float StrikesAtInS { get; init; }

    /// <summary>What is seen of the strike, measured from the water below the ship's middle.</summary>
    public EffectRow? Strike { get; init; }

    public required IReadOnlyList<FoldRow> Folds { get; init; }

    public IReadOnlyList<SoundCue> Sounds { get; init; } = [];
}

/// <param name="Sound">Folder and name.</param>
public sealed record SoundCue(string Sound, float AtInS);
