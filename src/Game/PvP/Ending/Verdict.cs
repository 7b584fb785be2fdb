using Ironwake.PostBattleScreen;
using Ironwake.PvP.Matchplay;

namespace Ironwake.PvP.Ending;

/// <summary>What the host tells the guest when a cruiser is lost: the guest's own result and figures.</summary>
/// <param name="DestructionScore">The winner's total, whoever that is.</param>
/// <param name="Categories">As in <see cref="DestructionTally"/>.</param>
public sealed record Verdict(bool WasVictory, long DestructionScore, float LevelTimeInSeconds, (long Count, long Value)[] Categories)
{
    public DestructionTally ToTally() => new(Categories, LevelTimeInSeconds);

    /// <summary>The figures go into the guest's saved game.</summary>
    public bool CanBeTrue() =>
        IsFigure(DestructionScore)
        && LevelTimeInSeconds is >= 0 and <= MatchFigures.LargestFigure
        && Categories.Length == DestructionTally.Types.Count
        && Categories.All(category => IsFigure(category.Count) && IsFigure(category.Value));

    private static bool IsFigure(long figure) => figure is >= 0 and <= MatchFigures.LargestFigure;
}
