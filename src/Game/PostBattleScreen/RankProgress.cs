using System.Globalization;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;

namespace Ironwake.PostBattleScreen;

/// <summary>The player's rank, and the bar that fills towards the next one and announces it.</summary>
public sealed class RankProgress : SceneComponent
{
    private long _score;
    private long _finalScore;
    private int _rank;

    public required RankDisplay Rank { get; init; }

    public required Image LevelBar { get; init; }

    public required SceneObject LevelUpModal { get; init; }

    public required RankDisplay ModalOldRank { get; init; }

    public required RankDisplay ModalNewRank { get; init; }

    /// <summary>How long a new rank is announced, in seconds. Skipping doesn't shorten it.</summary>
    public required float ModalPeriod { get; init; }

    public event Action? RankReached;

    private bool EndsAtTopRank => DestructionRanker.CalculateRank(_finalScore) == Constants.MAX_RANK;

    /// <param name="finalScore">The bar never goes beyond it, so a battle that didn't count moves nothing.</param>
    public void Initialise(long score, long finalScore)
    {
        _finalScore = finalScore;
        _rank = DestructionRanker.CalculateRank(score);
        LevelUpModal.IsActive = false;
        Rank.Show(_rank);
        ShowScore(score);
    }

    public IEnumerator<Wait> Gain(long experience, CountUp countUp)
    {
        long target = Math.Min(_score + experience, _finalScore);
        if (EndsAtTopRank)
        {
            _score = target;
            Rank.Show(DestructionRanker.CalculateRank(target));
            yield break;
        }

        while (_score < target)
        {
            long nextLevelXP = DestructionRanker.CalculateLevelXP(_rank);
            yield return Wait.For(countUp.Bar(_score, Math.Min(target, nextLevelXP), ShowScore));
            if (_score == nextLevelXP)
                yield return Wait.For(DisplayRankUpModal());
        }
    }

    private IEnumerator<Wait> DisplayRankUpModal()
    {
        ModalOldRank.Show(_rank);
        ModalNewRank.Show(++_rank);
        LevelUpModal.IsActive = true;
        RankReached?.Invoke();
        yield return Wait.Seconds(ModalPeriod);

        LevelUpModal.IsActive = false;
        Rank.Show(_rank);
        ShowScore(_score);
    }

    private void ShowScore(long score)
    {
        _score = score;
        long start = _rank == 0 ? 0 : DestructionRanker.CalculateLevelXP(_rank - 1);
        LevelBar.FillAmount = EndsAtTopRank ? 1 : (float)(score - start) / (DestructionRanker.CalculateLevelXP(_rank) - start);
    }
}

/// <summary>A rank's badge with its name, and perhaps its number.</summary>
public sealed record RankDisplay(Image Graphic, Label Name, Label? Number = null)
{
    public void Show(int rank)
    {
        Graphic.Sprite = GameHost.Current.Assets.Load<Sprite>(DestructionRanker.GetBadgeAddress(rank));
        Name.Text = LocTableCache.CommonTable.GetString($"Rank{rank}");
        Number?.Text = rank.ToString("00", CultureInfo.InvariantCulture);
    }
}
