using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Integrations.Discord;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>Keeps the toggle "open to challenges" and the hint beside it in step with the link to Discord.</summary>
public static class OpenToChallengeToggleBinder
{
    /// <param name="isToggleInitialised">The toggle takes its stored value only once, so that the player's choice stays.</param>
    /// <param name="messageBox">For what the hint's link button has to say.</param>
    public static void Refresh(
        ToggleController? toggle, SceneObject? discordHint, SettingsManager? settingsManager, ref bool isToggleInitialised, MessageBoxBig? messageBox = null)
    {
        discordHint?.IsActive = DiscordAppConfig.HasBot && !DiscordLinkStatus.IsLinked;
        if (discordHint is { IsActive: true })
            DiscordLinkPresenter.Refresh(discordHint, messageBox);
        if (toggle is null)
            return;

        toggle.SceneObject.IsActive = true;
        if (settingsManager is null || isToggleInitialised)
            return;

        toggle.Initialise(settingsManager.OpenToChallenge);
        isToggleInitialised = true;
    }

    // Also on a page that is hidden: else a change would outlast leaving the screen from another tab.
    public static void ResetIfReady(ToggleController? toggle, bool isToggleInitialised, bool openToChallenge)
    {
        if (isToggleInitialised && toggle is { SceneObject.IsActive: true })
            toggle.ResetToDefaults(openToChallenge);
    }
}
