using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

/// <summary>One player's row on the leaderboard.</summary>
public sealed class LeaderboardPanel : SceneComponent
{
    /// <summary>Another player has written its text, so it must not read markup.</summary>
    public required Label PlayerName { get; init; }

    public required Label Score { get; init; }

    public required Image Captain { get; init; }

    public required Label PlaceNumber { get; init; }

    /// <param name="rank">0 for the first.</param>
    public void Initialise(PublishedName player, double score, int rank)
    {
        PlayerName.Text = player.DisplayName;
        Score.Text = $"{Math.Floor(score):0}";
        PlaceNumber.Text = $"{rank + 1}";
        Captain.Sprite = CaptainPortraits.Of(player.CaptainIndex);
    }
}
