using Ironwake.Engine;
using Ironwake.UI.ScreensScene;

namespace Ironwake.Integrations.Discord;

/// <summary>Gives a hint about the chat account its link button, where there is a companion service to link with.</summary>
public static class DiscordLinkPresenter
{
    /// <summary>The name of the controls' template and of their object.</summary>
    public const string RootName = "DiscordLinkControls";

    public static void Refresh(SceneObject? hint, MessageBoxBig? messageBox = null)
    {
        if (hint is null || !DiscordAppConfig.HasBot)
            return;

        DiscordLinkControls controls = hint.GetComponentInChildren<DiscordLinkControls>(includeInactive: true) ?? CreateFallback(hint);
        controls.MessageBoxBig ??= messageBox;
        controls.Refresh();
    }

    private static DiscordLinkControls CreateFallback(SceneObject hint) =>
        GameHost.Current.Assets.Load<Template>(RootName).Instantiate(hint).GetRequiredComponent<DiscordLinkControls>();
}
