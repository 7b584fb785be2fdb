using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.Sound;
using Ironwake.Utils.Localisation;

namespace Ironwake.Integrations.Discord;

/// <summary>The settings' button that makes a link code and puts the chat command for it on the clipboard.</summary>
public sealed class DiscordLinkControls : SceneComponent
{
    private const string GetLinkKey = "GetLink";

    private bool _isBusy;
    private bool _isWired;

    public required CanvasGroupButton Button { get; init; }

    public required Label ButtonLabel { get; init; }

    /// <summary>The menus' own, if left out.</summary>
    public MessageBoxBig? MessageBoxBig { get; set; }

    /// <summary>A battle has no large box, so there the one that all scenes share speaks.</summary>
    private MessageBoxBase? Box => (MessageBoxBase?)(MessageBoxBig ?? ScreensSceneGod.Instance?.MessageBoxBig) ?? LandingSceneGod.Instance?.MessageBox;

    private bool IsLinkMessageOpen => this.Exists() && Box is { Panel.IsActiveInHierarchy: true };

    public static void CopyLinkCommand(string code)
    {
        try
        {
            GameHost.Current.Window.ClipboardText = $"/link {code}";
        }
        catch (Exception exception)
        {
            Log.Warning($"[DiscordLink] Clipboard copy failed: {exception.Message}");
        }
    }

    /// <summary>Wakes the service while the player looks at the settings, and goes on watching for a code that is still valid.</summary>
    public void Refresh()
    {
        if (!_isWired)
            Button.Initialise(InterfaceSounds.Of(this), () => OnClickAsync().Forget("Linking the account"));
        _isWired = true;
        if (_isBusy)
            return;

        SetBusy(false);
        DiscordLinkClient.WarmHost();
        if (DiscordLinkClient.CurrentCode is not null)
            DiscordLinkClient.StartWatch();
    }

    private static string Text(string key) => LocTableCache.ScreensSceneTable.GetString(key);

    private void SetBusy(bool isBusy)
    {
        _isBusy = isBusy;
        Button.Enabled = !isBusy;
        ButtonLabel.Text = Text(isBusy ? "Processing" : GetLinkKey);
    }

    private async Task OnClickAsync()
    {
        if (_isBusy)
            return;

        DiscordLinkClient.Result created = DiscordLinkClient.TryCreateCode();
        if (created.Code is { } code)
            await PublishAsync(code);
        else if (created.Ok)
            DiscordLinkStatus.RaiseLinked();
        else
            ShowLinkMessage(created.Message!);
    }

    private async Task PublishAsync(string code)
    {
        SetBusy(true);
        try
        {
            CopyLinkCommand(code);
            ShowLinkMessage(Text("DiscordLinkHint"));
            if (await DiscordLinkClient.PublishCodeAsync() is not { Ok: false, Message: { } failure })
                return;

            if (IsLinkMessageOpen)
                ShowLinkMessage(failure);
            else
                Log.Warning($"[DiscordLink] {failure}");
        }
        finally
        {
            if (this.Exists())
                SetBusy(false);
        }
    }

    private void ShowLinkMessage(string body)
    {
        switch (Box)
        {
            case MessageBoxBig large:
                large.ShowMessage(Text(GetLinkKey), body);
                break;
            case MessageBox small:
                small.ShowMessage(body);
                break;
            default:
                Log.Warning("[DiscordLink] ModalOverlayCanvas message box is not assigned.");
                break;
        }
    }
}
