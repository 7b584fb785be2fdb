using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Integrations.Discord;
using Ironwake.Online;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

// The player's online account: its ID, and being open to challenges.
public sealed partial class SettingsScreenController
{
    private const float NARROW_ASPECT = 1.5f;
    private const float NARROW_SCALE = 0.85f;
    private const string RECOVERY_HELP_KEY = "UI/SettingsScreen/RecoveryHelp";

    private bool _openToChallengeInitialised;

    /// <summary>Seen while no Discord account is linked.</summary>
    public SceneObject? OpenToChallengeDiscordHint { get; init; }

    /// <summary>For what the Discord link has to say; the god's, if left out.</summary>
    public MessageBoxBig? MessageBoxBig { get; set; }

    public required Transform AccountHelpRow { get; init; }

    public required SceneObject IdContainer { get; init; }

    public required Label IdString { get; init; }

    /// <summary>Without it, the help stands below the ID.</summary>
    public Label? RecoveryHelpText { get; init; }

    public required CanvasGroupButton IdButton { get; init; }

    /// <summary>Says for a moment that the ID has been copied.</summary>
    public required SceneObject IdHighlight { get; init; }

    public required float IdHighlightTimeInS { get; init; }

    private static string? PlayerId => OnlineServices.IsSignedIn ? OnlineServices.Current.SignIn.PlayerId : null;

    public void RefreshOpenToChallenge() =>
        OpenToChallengeToggleBinder.Refresh(OpenToChallengeToggle, OpenToChallengeDiscordHint, _settingsManager, ref _openToChallengeInitialised, MessageBoxBig);

    public void DisplayUserID()
    {
        string? id = PlayerId;
        bool hasId = !string.IsNullOrEmpty(id);
        IdContainer.IsActive = hasId;
        RecoveryHelpText?.SceneObject.IsActive = hasId;
        if (!hasId)
            return;

        string help = LocTableCache.ScreensSceneTable.GetString(RECOVERY_HELP_KEY);
        RecoveryHelpText?.Text = help;
        IdString.Text = RecoveryHelpText is null ? $"{id}\n\n<size=80%>{help}</size>" : id!;
    }

    public void CopyID()
    {
        Attempt("CopyID failed", () =>
        {
            if (PlayerId is { } id)
                GameHost.Current.Window.ClipboardText = id;
        });
        IdHighlight.IsActive = true;
        CallAfter(IdHighlightTimeInS, () => IdHighlight.IsActive = false);
    }

    protected override void OnEnabled() => DiscordLinkStatus.Linked += RefreshOpenToChallenge;

    protected override void OnDisabled() => DiscordLinkStatus.Linked -= RefreshOpenToChallenge;

    private void InitialiseAccount(SingleSoundPlayer soundPlayer)
    {
        IdButton.Initialise(soundPlayer, CopyID, this);
        if (GameHost.Current.Screen.Aspect < NARROW_ASPECT)
            AccountHelpRow.LocalScale = new Vector3(NARROW_SCALE, NARROW_SCALE, 1);
        DisplayUserID();
    }
}
