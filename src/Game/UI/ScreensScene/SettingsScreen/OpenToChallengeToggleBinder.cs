using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Integrations.Discord;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>Keeps the toggle "open to challenges" and the hint beside it in step with the link to Discord.</summary>
public static class OpenToChallengeToggleBinder
{
    /// <param name="isToggleInitialised">The toggle takes its stored value only once, so that the player's choice stays.</param>
    public static void Refresh(ToggleController? toggle, SceneObject? discordHint, SettingsManager? settingsManager, ref bool isToggleInitialised)
    {
        // PENDING(issue 21): while the hint is shown, the Discord link presenter refreshes it.
        discordHint?.IsActive = !DiscordLinkStatus.IsLinked;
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
