using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Online;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

/// <summary>Shows the best players of online battles, fetched anew each time that the player comes to them.</summary>
public sealed class LeaderboardPanelScreenController : ScreenController
{
    public const string LeaderboardID = "IW-PvP1v1Leaderboard";

    private const int MaxNumOfRows = 20;

    private bool _isLoading;

    /// <summary>The first place, which stands apart.</summary>
    public required LeaderboardPanel TopPlayer { get; init; }

    /// <summary>Holds the rows of all other places, and nothing else.</summary>
    public required SceneObject LeaderboardPanelParent { get; init; }

    /// <summary>Adds an empty row to <see cref="LeaderboardPanelParent"/>.</summary>
    public required Func<LeaderboardPanel> AddRow { get; init; }

    /// <summary>Says that nobody has a score yet.</summary>
    public required SceneObject NoData { get; init; }

    /// <summary>Shown while the first rows are on their way.</summary>
    public required SceneObject Spinner { get; init; }

    private bool IsEmpty => !TopPlayer.SceneObject.IsActive && LeaderboardPanelParent.Children.Count == 0;

    public void Load()
    {
        if (!_isLoading)
            LoadAsync().Forget("Loading the leaderboard");
    }

    public void Show(IEnumerable<LeaderboardEntry> entries)
    {
        TopPlayer.SceneObject.IsActive = false;
        while (LeaderboardPanelParent.Children is [.., var row])
            row.DestroyNow();

        foreach (LeaderboardEntry entry in entries.Take(MaxNumOfRows))
        {
            LeaderboardPanel row = entry.Rank == 0 ? TopPlayer : AddRow();
            row.SceneObject.IsActive = true;
            row.Initialise(PublishedName.ParseLeaderboardIdentity(entry.PlayerName, entry.PlayerId), entry.Score, entry.Rank);
        }

        ShowLoading(false);
        NoData.IsActive = IsEmpty;
    }

    /// <summary>A board that can't be fetched keeps the rows that it has.</summary>
    private async Task LoadAsync()
    {
        ShowLoading(true);
        NoData.IsActive = false;
        try
        {
            if (OnlineServices.Current.IsReachable && await OnlineServices.Current.Boards.Scores(LeaderboardID) is var entries && this.Exists())
                Show(entries);
        }
        catch (Exception exception)
        {
            Log.Warning($"[LeaderboardPanel] Failed to load leaderboard: {exception.Message}");
        }

        if (this.Exists())
            ShowLoading(false);
    }

    private void ShowLoading(bool isLoading)
    {
        _isLoading = isLoading;
        Spinner.IsActive = isLoading && IsEmpty;
    }
}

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
