using Ironwake.Buildables;
using Ironwake.PostBattleScreen;
using Ironwake.PvP.Matchplay;

namespace Ironwake.PvP.Ending;

/// <summary>What the host tells the guest when a cruiser is lost: the guest's own result and figures.</summary>
/// <param name="Categories">As in <see cref="DestructionTally"/>.</param>
public sealed record Verdict(bool WasVictory, float LevelTimeInSeconds, (long Count, long Value)[] Categories)
{
    /// <summary>The guest pays the fee by its own clock, so that clock also says whether this was a match with a prize.</summary>
    public DestructionTally ToTally(float ownTimeInS) =>
        new(Categories, PvPDestructionRecap.IsShort(LevelTimeInSeconds) == PvPDestructionRecap.IsShort(ownTimeInS) ? LevelTimeInSeconds : ownTimeInS);

    /// <summary>The figures go into the guest's saved game, and a sunk cruiser earns the prize.</summary>
    public bool CanBeTrue() =>
        LevelTimeInSeconds is >= 0 and <= MatchFigures.LargestFigure
        && Categories.Length == DestructionTally.Types.Count
        && Categories.All(category => IsFigure(category.Count) && IsFigure(category.Value))
        && Categories[(int)TargetType.Cruiser].Value > 0 == WasVictory;

    private static bool IsFigure(long figure) => figure is >= 0 and <= MatchFigures.LargestFigure;
}
