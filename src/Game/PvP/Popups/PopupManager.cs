using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Online;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.UI;
using Ironwake.UI.Sound;
using Ironwake.Utils.Localisation;

namespace Ironwake.PvP.Popups;

/// <summary>Shows the popups of an online session on a canvas that outlives scenes, and uses their panels again.</summary>
public sealed class PopupManager : SceneComponent, INetworkObject
{
    public const string ObjectName = "PopupPanelManager";

    /// <summary>Each new panel lies so much further right and down, and begins again at the top after the maximum.</summary>
    private const float Offset = 30, MaxOffset = 200;

    private readonly List<PopupPanel> _popupPanels = [];

    public static bool IsAnyDisplaying => Instance?._popupPanels.Exists(panel => panel.IsDisplaying) == true;

    /// <summary>Adds a hidden panel to the canvas.</summary>
    public required Func<PopupPanel> CreatePanel { get; init; }

    private static PopupManager? Instance { get => field.Exists() ? field : null; set; }

    public static PopupPanel? ShowPopupPanel(string title, string text, bool closableByUser = true, Action? onClick = null)
    {
        if (Instance is null)
            Log.Error($"No PopupPanel instance found. Cannot display message: {title}: {text}");
        return Instance?.DisplayPopupPanel(title, text, closableByUser, onClick);
    }

    public void DestroyNetworkObject() => SceneObject.Destroy();

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            Log.Warning("PVP: PopupManager.Awake - Duplicate instance detected! Destroying duplicate canvas and manager.");
            SceneObject.Destroy();
            return;
        }

        Instance = this;
        GameHost.Current.Scenes.Keep(SceneObject);
    }

    private PopupPanel DisplayPopupPanel(string title, string text, bool closableByUser, Action? onClick)
    {
        PopupPanel panel = GetNextAvailablePopupPanel();
        panel.SetupPopupPanel(title, text, closableByUser, onClick);
        return panel;
    }

    /// <summary>One above all that are displaying.</summary>
    private PopupPanel GetNextAvailablePopupPanel()
    {
        int next = _popupPanels.FindLastIndex(panel => panel.IsDisplaying) + 1;
        if (next == _popupPanels.Count)
        {
            _popupPanels.Add(CreatePanel());
            _popupPanels[next].Box.AnchoredPosition += new Vector2(1, -1) * (Offset * next % MaxOffset);
        }

        return _popupPanels[next];
    }
}

/// <summary>One popup: a title and a text, with a button to close it or else a spinner.</summary>
public sealed class PopupPanel : SceneComponent
{
    private Action? _onClick;

    /// <summary>What is moved, so that popups don't hide each other.</summary>
    public required RectTransform Box { get; init; }

    public required Label TitleText { get; init; }

    public required Label MainText { get; init; }

    public required CanvasGroupButton ConfirmButton { get; init; }

    public required SceneObject LoadingSpinner { get; init; }

    public bool IsDisplaying => SceneObject.IsActive;

    public void SetupPopupPanel(string title, string text, bool closableByUser = true, Action? onClick = null)
    {
        (TitleText.Text, MainText.Text, _onClick) = (title, text, onClick);
        ConfirmButton.SceneObject.IsActive = closableByUser;
        LoadingSpinner.IsActive = !closableByUser;
        Show();
    }

    public void Show() => SceneObject.IsActive = true;

    public void Hide() => (SceneObject.IsActive, _onClick) = (false, null);

    protected override void OnCreated() => ConfirmButton.Initialise(InterfaceSounds.Of(SceneObject.GetComponentInParents<PopupManager>()!), OnConfirmClick);

    private void OnConfirmClick()
    {
        Action? onClick = _onClick;
        Hide();
        onClick?.Invoke();
    }
}

/// <summary>The words of the online session's popups.</summary>
internal static class PopupTexts
{
    public static string AuthenticationErrorTitle => Get("AuthenticationError");

    public static string LobbyErrorTitle => Get("LobbyError");

    public static string Get(string name) => LocTableCache.CommonTable.GetString($"Popups/{name}");

    public static string Get(string name, params ReadOnlySpan<object?> values) => string.Format(Get(name), values);

    /// <summary>A failure in the player's own language. Its message is for the log.</summary>
    public static string Describe(Exception? failure)
    {
        int code = (failure as RequestFailedException)?.ErrorCode ?? 0;
        string? name = code switch
        {
            ErrorCodes.Unreachable or (int)LobbyExceptionReason.RequestTimeOut => "Unreachable",
            ErrorCodes.Nonsense => "Nonsense",
            ErrorCodes.Untrusted => "Untrusted",
            ErrorCodes.Malformed or ErrorCodes.TooLarge or ErrorCodes.Unprocessable or (int)LobbyExceptionReason.ValidationError => "Malformed",
            ErrorCodes.Unauthorised or (int)LobbyExceptionReason.Unauthorised => "Unauthorised",
            ErrorCodes.Forbidden or (int)LobbyExceptionReason.Forbidden => "Forbidden",
            ErrorCodes.NotFound or (int)LobbyExceptionReason.LobbyNotFound => "NotFound",
            ErrorCodes.Conflict or (int)LobbyExceptionReason.LobbyConflict => "Conflict",
            ErrorCodes.RateLimited or (int)LobbyExceptionReason.RateLimited => "RateLimited",
            _ => null,
        };
        return name is not null ? Get($"Error/{name}") : code == 0 ? Get("Error/Unexpected") : Get("Error/Unknown", code);
    }
}
