using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;

namespace Ironwake.Integrations.Discord;

/// <summary>Lies over every scene, and asks whether to accept a challenge or says how one stands.</summary>
public sealed class DiscordChallengeOverlay : SceneComponent
{
    public const string TemplateName = nameof(DiscordChallengeOverlay);

    private Action? _onYes;
    private Action? _onNo;

    public static DiscordChallengeOverlay? Instance { get => field.Exists() ? field : null; private set; }

    public required SceneObject Panel { get; init; }

    public required Label Body { get; init; }

    public required CanvasGroupButton YesButton { get; init; }

    public required CanvasGroupButton NoButton { get; init; }

    public required CanvasGroupButton CancelButton { get; init; }

    /// <summary>Turns beside a status.</summary>
    public required SceneObject Spinner { get; init; }

    public bool IsVisible => Panel.IsActive;

    public static DiscordChallengeOverlay Ensure()
    {
        if (Instance is { } existing)
            return existing;

        SceneObject overlay = GameHost.Current.Assets.Load<Template>(TemplateName).Instantiate();
        GameHost.Current.Scenes.Keep(overlay);
        return Instance = overlay.GetRequiredComponent<DiscordChallengeOverlay>();
    }

    public void ShowChallenge(string? challengerName, Action onYes, Action onNo) =>
        Show(DiscordTexts.Format("Challenge", string.IsNullOrEmpty(challengerName) ? DiscordTexts.Get("APlayer") : challengerName), onYes, onNo);

    /// <param name="onCancel">Without it the status has no button.</param>
    public void ShowStatus(string? message, Action? onCancel = null) => Show(message ?? "", onYes: null, onCancel);

    public void Hide()
    {
        _onYes = _onNo = null;
        Panel.IsActive = false;
    }

    /// <summary>Says no, or cancels, if that is on offer.</summary>
    public void Decline() => Answer(_onNo);

    protected override void OnCreated()
    {
        SingleSoundPlayer soundPlayer = InterfaceSounds.Of(this);
        YesButton.Initialise(soundPlayer, () => Answer(_onYes));
        NoButton.Initialise(soundPlayer, Decline);
        CancelButton.Initialise(soundPlayer, Decline);
    }

    private void Show(string text, Action? onYes, Action? onNo)
    {
        (_onYes, _onNo) = (onYes, onNo);
        Body.Text = text;
        bool isPrompt = onYes is not null;
        YesButton.SceneObject.IsActive = NoButton.SceneObject.IsActive = isPrompt;
        CancelButton.SceneObject.IsActive = !isPrompt && onNo is not null;
        Spinner.IsActive = !isPrompt;
        Panel.IsActive = true;
    }

    /// <summary>The overlay goes first, so that the action may show it again.</summary>
    private void Answer(Action? action)
    {
        if (action is null)
            return;

        Hide();
        action();
    }
}
