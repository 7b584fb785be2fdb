using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.PvP;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

/// <summary>Where two friends meet by a code: one hosts a lobby and reads its code out, the other types it. This file holds the controls.</summary>
public sealed partial class PrivateMatchmakingPanel : SceneComponent
{
    private const float CopyFeedbackTimeInS = 1.5f;

    private DelayedCall? _copyFeedback;

    public required MatchStage Stage { get; init; }

    /// <summary>The tabs and both pages.</summary>
    public required SceneObject Controls { get; init; }

    public required CanvasGroupButton HostButton { get; init; }

    public required CanvasGroupButton JoinButton { get; init; }

    public required SceneObject HostPage { get; init; }

    public required SceneObject JoinPage { get; init; }

    /// <summary>Hosts, joins or cancels.</summary>
    public required CanvasGroupButton BattleButton { get; init; }

    public required Label BattleButtonText { get; init; }

    /// <summary>Shows the hosted lobby's code, and copies it.</summary>
    public required CanvasGroupButton IdButton { get; init; }

    public required Label LobbyCodeText { get; init; }

    /// <summary>Says for a moment that the code has been copied.</summary>
    public required SceneObject IdHighlight { get; init; }

    public required InputField LobbyCodeInput { get; init; }

    /// <summary>Shown during any wait.</summary>
    public required SceneObject ConnectingOverlay { get; init; }

    public required Label StatusText { get; init; }

    public void Initialise(SingleSoundPlayer soundPlayer)
    {
        HostButton.Initialise(soundPlayer, OnHostButtonClicked);
        JoinButton.Initialise(soundPlayer, OnJoinButtonClicked);
        BattleButton.Initialise(soundPlayer, OnBattleButtonClicked);
        IdButton.Initialise(soundPlayer, CopyCode);
        LobbyCodeInput.Submitted += OnLobbyCodeInput;
        ShowPage(isHostPage: true);
    }

    /// <summary>True if the player is now in that lobby.</summary>
    public Task<bool> TryAutoJoinAsync(string code)
    {
        OnJoinButtonClicked();
        LobbyCodeInput.Text = code;
        return JoinAsync(code);
    }

    /// <summary>The code of the lobby that is hosted now, or was already.</summary>
    public async Task<string?> TryAutoHostAsync()
    {
        await HostAsync();
        return CurrentLobbyCode;
    }

    public void CopyCode()
    {
        if (CurrentLobbyCode is not { } code)
            return;

        GameHost.Current.Window.ClipboardText = code;
        IdHighlight.IsActive = true;
        _copyFeedback?.Cancel();
        _copyFeedback = CallAfter(CopyFeedbackTimeInS, () => IdHighlight.IsActive = false);
    }

    private static void Tell(string message) => LandingSceneGod.Instance?.MessageBox.ShowMessage(message, autoHide: true);

    private void OnHostButtonClicked() => HostAsync().Forget("OnHostButtonClicked failed");

    private void OnJoinButtonClicked()
    {
        if (IsHosting)
            CancelHosting();
        ShowPage(isHostPage: false);
    }

    private void OnBattleButtonClicked()
    {
        if (IsHosting || IsWaitingInLobby)
            CancelHosting();
        else if (HostPage.IsActive)
            OnHostButtonClicked();
        else if (string.IsNullOrWhiteSpace(LobbyCodeInput.Text))
            Tell(MatchmakingMessages.EnterCode);
        else
            OnLobbyCodeInput(LobbyCodeInput.Text);
    }

    private void OnLobbyCodeInput(string text) => JoinAsync(text).Forget("OnLobbyCodeInput failed");

    private void ShowPage(bool isHostPage)
    {
        HostPage.IsActive = HostButton.IsSelected = isHostPage;
        JoinPage.IsActive = JoinButton.IsSelected = !isHostPage;
        ShowState();
    }

    private void ShowState()
    {
        LocTable texts = LocTableCache.CommonTable;
        bool isBusy = IsHosting || IsWaitingInLobby;
        Controls.IsActive = BattleButton.SceneObject.IsActive = !_hasGameStarted;
        BattleButtonText.Text = texts.GetString(isBusy ? "Matchmaking/Cancel" : HostPage.IsActive ? "Matchmaking/Host" : "Matchmaking/Join");
        IdButton.SceneObject.IsActive = CurrentLobbyCode is not null;
        LobbyCodeText.Text = CurrentLobbyCode ?? "";
        ConnectingOverlay.IsActive = isBusy;
        StatusText.Text = texts.GetString(
            _hasGameStarted || IsWaitingInLobby ? "Connecting" : CurrentLobbyCode is null ? "CreatingLobby" : "Matchmaking/WaitingForFriend");
    }
}
