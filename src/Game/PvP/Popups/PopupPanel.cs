using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.Sound;

namespace Ironwake.PvP.Popups;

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
