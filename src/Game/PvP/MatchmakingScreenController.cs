using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Online;
using Ironwake.PvP.Lobbies;
using Ironwake.UI;
using Ironwake.Utils.Localisation;

namespace Ironwake.PvP;

/// <summary>
/// The screen of a public search. The lobby driver searches and tells it how that goes; the screen keeps the time, and
/// lets the player give up. This file begins and ends the search.
/// </summary>
public sealed partial class MatchmakingScreenController : MatchScreen, IPublicMatchmakingScreen
{
    private const float LongestOpponentSearchInS = 30;
    private const float LongestLobbyCreationInS = 45;

    private DelayedCall? _timeLimit;

    public static MatchmakingScreenController? Instance => MatchmakingScreens.Public as MatchmakingScreenController;

    /// <summary>The code of a public lobby to join in place of a search; the next screen takes it.</summary>
    public static string? PendingDiscordRankedCode { get; set; }

    public required Label LookingForOpponentsText { get; init; }

    public required CanvasGroupButton FleeButton { get; init; }

    public required CanvasGroupButton VsAIButton { get; init; }

    /// <summary>Nothing until the driver has first reported.</summary>
    public MMStatus? Status { get; private set; }

    public void SetMMStatus(MMStatus status)
    {
        if (status != Status)
            StartTimeLimit(status);
        Status = status;
        ShowText(status switch
        {
            MMStatus.FINDING_LOBBY => "FindingLobby",
            MMStatus.JOIN_LOBBY => "JoiningLobby",
            MMStatus.CREATING_LOBBY => "CreatingLobby",
            MMStatus.CONNECTING => "Connecting",
            MMStatus.LOADING_ASSETS => "LoadingAssets",
            MMStatus.LOOKING_VICTIM => "LookingVictim",
            _ => throw new ArgumentOutOfRangeException(nameof(status), status, null),
        });
    }

    public void SetFoundVictimString()
    {
        Log.Information($"PVP: Opponent found t={GameHost.Current.Clock.RealTime:F2}");
        ClearPendingPostMatchmakingMessage();
        SetMMStatus(MMStatus.LOADING_ASSETS);
        if (!IsGameStarted)
            SetGameStarted(true);
        PvPBootManager.Instance?.ConnectionManager.LockLobby();
    }

    public override void FoundCompetitor()
    {
        base.FoundCompetitor();
        ShowText("FoundOpponent");
        PvPBootManager.Instance?.ConnectionManager.LeaveLobby();
    }

    public void OnVsAIButtonClicked()
    {
        if (IsCancelled)
            return;

        CoinBattleRequested = true;
        Cancel();
    }

    protected override void OnFirstFrame()
    {
        if (Instance is { } older)
        {
            Log.Warning("PVP: A matchmaking screen was still open");
            older.SceneObject.DestroyNow();
        }

        MatchmakingScreens.Public = this;
        FleeButton.Initialise(LeavingSounds, Cancel);
        VsAIButton.Initialise(LeavingSounds, OnVsAIButtonClicked);
        ShowText("LookingForOpponents");
        (string? code, PendingDiscordRankedCode) = (PendingDiscordRankedCode, null);

        if (Open(DataProvider.GameModel.GameMap) is not { } driver)
            Log.Error("PVP: MatchmakingScreenController.Start - PvPBootManager.Instance is NULL! Cannot start matchmaking.");
        else if (string.IsNullOrEmpty(code))
            driver.TryJoinLobby().Forget("Searching for an opponent");
        else
            JoinDiscordRankedAsync(driver, code).Forget("Joining a public lobby by its code");
    }

    protected override void SetGameStarted(bool isStarted)
    {
        base.SetGameStarted(isStarted);
        FleeButton.SceneObject.IsActive = VsAIButton.SceneObject.IsActive = !isStarted;
    }

    private void ShowText(string key) => LookingForOpponentsText.Text = LocTableCache.CommonTable.GetString(key);

    private void StartTimeLimit(MMStatus status)
    {
        _timeLimit?.Cancel();
        if (status == MMStatus.LOOKING_VICTIM)
        {
            Log.Information($"PVP: LOOKING_VICTIM timer started ({LongestOpponentSearchInS}s timeout)");
            _timeLimit = CallAfter(LongestOpponentSearchInS, GiveUpSearch);
        }
        else if (status == MMStatus.CREATING_LOBBY)
        {
            _timeLimit = CallAfter(LongestLobbyCreationInS, () =>
                MatchmakingScreens.Fail($"CREATING_LOBBY timeout after {LongestLobbyCreationInS:F1}s", MatchmakingMessages.CouldNotEstablishArena));
        }
    }

    private void GiveUpSearch()
    {
        Log.Warning("PVP: No opponent was found in time");
        SetPendingNoPlayersInRegionMessage();
        Leave();
    }

    private async Task JoinDiscordRankedAsync(PvPBootManager driver, string code)
    {
        Log.Information($"PVP: Discord ranked join starting for code {code}");
        SetMMStatus(MMStatus.JOIN_LOBBY);
        try
        {
            Lobby? lobby = await driver.JoinLobbyByCode(code);
            if (!IsCancelled)
                ConnectToRankedLobby(driver, lobby);
        }
        catch (Exception exception) when (!IsCancelled)
        {
            MatchmakingScreens.Fail($"Discord ranked join threw: {exception.Message}", MatchmakingMessages.NetworkError);
        }
    }

    private void ConnectToRankedLobby(PvPBootManager driver, Lobby? lobby)
    {
        if (lobby is null)
        {
            MatchmakingScreens.Fail("Discord ranked lobby not found", MatchmakingMessages.LobbyNotFound);
        }
        else if (string.IsNullOrEmpty(lobby.GetValue(LobbyKeys.RelayJoinCode)))
        {
            MatchmakingScreens.Fail("Discord ranked host has no relay yet", MatchmakingMessages.CouldNotEstablishArena);
        }
        else
        {
            DataProvider.GameModel.GameMap = lobby.FindArena() ?? DataProvider.GameModel.GameMap;
            Stage.SetArenaBackground(DataProvider.GameModel.GameMap);
            driver.ConnectionManager.StartClientLobby(DataProvider.GameModel.PlayerName);
        }
    }
}
