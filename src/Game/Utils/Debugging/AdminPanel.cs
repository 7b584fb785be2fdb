/*
 * Toggles a set of buttons on a click and shows the outcome of their commands in an overlay that
 * hides itself. Every command reports through ShowMessage, which logs the text, puts it in the
 * overlay and starts a timer that OnFrame counts down. Commands that change the saved game mostly
 * end in SaveAndShow. The engine calls OnFirstFrame, which hides both the buttons and the overlay,
 * so the panel starts closed.
 */
using Ironwake.Analytics;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Online;
using Ironwake.Scenes;

namespace Ironwake.Utils.Debugging;

/// <summary>
/// The developers' panel: a click on its area shows buttons that change the saved game, start battles and read the
/// logs. Its words are for developers, and so stand in no string table.
/// </summary>
public sealed partial class AdminPanel : CheaterBase, IPointerClick
{
    private const float MessageDisplayTime = 5;

    /// <summary>
    /// Seconds left for the current message. At zero or below, none is being timed.
    /// </summary>
    private float _messageTimer;

    public required SceneObject Buttons { get; init; }

    public required SceneObject OverlayPanel { get; init; }

    public required Label OverlayText { get; init; }

    /// <summary>One for each button.</summary>
    public IReadOnlyList<Action> Commands =>
    [
        ShowPlayerStatus, ShowEconomyStatus, AddMoney, RemoveMoney, ClearCredits, Reset, ResetToState, UnlockEverything,
        UnlockExos, ResetExos, UnlockHeckles, ResetHeckles, UnlockBodykits, ResetBodykits, UnlockVariants, ResetVariants,
        StartGauntletBattle, StartGauntletTreasureCarrierTest, SimulatePvEWin, SimulatePvPWin, SimulatePvPLoss,
        TestFirebaseAnalytics, TestCloudSave, TestCloudLoad, ClearBattleLog, ShowBattleLogPath, ShowStartupTraceLog, ShowRelevantLogs,
    ];

    /// <summary>
    /// Looked up on each use and not kept, so the commands work on the model that DataProvider
    /// holds at that time.
    /// </summary>
    private static GameModel Game => DataProvider.GameModel;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Buttons.IsActive)
            Hide();
        else
            Show();
    }

    public void Show()
    {
        Buttons.IsActive = true;
        // Opening the panel replaces a message that is still on display.
        ShowPlayerStatus();
    }

    public void Hide() => Buttons.IsActive = false;

    /// <summary>
    /// An error differs only in its log level and looks the same in the overlay. A new message
    /// overwrites the last one and gets the full 5 seconds, so of two shown in a row by one command
    /// only the second is seen, though both are logged.
    /// </summary>
    public void ShowMessage(string message, bool isError = false)
    {
        if (isError)
            Log.Error($"[AdminPanel] {message}");
        else
            Log.Information($"[AdminPanel] {message}");

        // Skipped when the landing scene is not there, as the panel may also be used elsewhere.
        LandingSceneGod.Instance?.LogToScreen($"[Admin] {message}");
        OverlayText.Text = message;
        OverlayPanel.IsActive = true;
        _messageTimer = MessageDisplayTime;
    }

    /// <summary>
    /// SignIn is read only when signed in. Both being signed out and a null ID give "Not
    /// Available".
    /// </summary>
    public void ShowPlayerStatus() => ShowMessage(
        $"=== PLAYER STATUS ===\nPlayer ID: {(OnlineServices.IsSignedIn ? OnlineServices.Current.SignIn.PlayerId : null) ?? "Not Available"}\n"
        + $"Player Name: {Game.PlayerName}\nLevel: {Game.NumOfLevelsCompleted}\nCoins: {Game.Coins} | Credits: {Game.Credits}");

    public void ShowEconomyStatus()
    {
        Log.Information($"[AdminPanel] Economy Status - Coins: {Game.Coins}, Credits: {Game.Credits}");
        ShowMessage($"=== ECONOMY STATUS ===\nCoins: {Game.Coins}\nCredits: {Game.Credits}");
    }

    public void TestFirebaseAnalytics()
    {
        if (FirebaseAnalyticsManager.Instance is not { } analytics)
        {
            ShowMessage("ERROR: FirebaseAnalyticsManager not found!", isError: true);
            return;
        }

        analytics.LogEvent(
            "admin_test_event", ("test_param", "test_value"), ("timestamp", Date), ("levels_completed", Game.NumOfLevelsCompleted));
        ShowMessage("Firebase test event SENT! Check DebugView in Firebase Console.");
    }

    /// <summary>
    /// Saves the game on this device only.
    /// </summary>
    public void TestCloudSave() => SaveAndShow("Local save completed. (Cloud save removed.)");

    public void TestCloudLoad() => ShowMessage("Cloud load is no longer available.");

    protected override void OnFirstFrame()
    {
        Hide();
        OverlayPanel.IsActive = false;
    }

    protected override void OnFrame()
    {
        // Returns early when no message is timed, so the overlay is left alone on those frames.
        if (_messageTimer <= 0)
            return;

        _messageTimer -= GameHost.Current.Clock.DeltaTime;
        // Turns false on the frame in which the timer runs out. With 0.25 seconds left and a frame
        // of 0.5, the timer falls to -0.25 and the overlay is hidden.
        OverlayPanel.IsActive = _messageTimer > 0;
    }

    /// <summary>
    /// Saves first, so if the save throws, no message claims success.
    /// </summary>
    private void SaveAndShow(string message)
    {
        DataProvider.SaveGame();
        ShowMessage(message);
    }
}
