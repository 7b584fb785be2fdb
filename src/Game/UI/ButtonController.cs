using Ironwake.Engine.Interface;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI;

/// <summary>A button that is there exactly while its command can run.</summary>
public sealed class ButtonController : ElementWithClickSound
{
    private Command _command = null!;
    private CanvasGroup? _canvasGroup;

    /// <summary>Shows the button's state by its opacity. Without it and without a group, the first image does.</summary>
    public Image? ButtonImage { get; set; }

    protected override bool ToggleVisibility => true;

    protected override Graphic? Graphic => ButtonImage;

    protected override CanvasGroup? CanvasGroup => _canvasGroup;

    public void Initialise(SingleSoundPlayer soundPlayer, Command command)
    {
        base.Initialise(soundPlayer);
        _command = command;
        _command.CanExecuteChanged += OnCanExecuteChanged;
        GetAssets();
        UpdateVisibility();
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        _command.Execute();
    }

    protected override void OnGone()
    {
        base.OnGone();
        if (_command is not null)
            _command.CanExecuteChanged -= OnCanExecuteChanged;
    }

    /// <summary>Finds what shows the button's state: the group on its object or else its first image.</summary>
    private void GetAssets()
    {
        _canvasGroup = GetComponent<CanvasGroup>();
        if (_canvasGroup is null)
            ButtonImage ??= SceneObject.GetComponentInChildren<Image>(includeInactive: true);
    }

    private void UpdateVisibility() => Enabled = _command.CanExecute;

    private void OnCanExecuteChanged(object? sender, EventArgs e) => UpdateVisibility();
}
