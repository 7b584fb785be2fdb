namespace Ironwake.UI.BattleScene.GameSpeed;

/// <summary>Keeps the button that was clicked last the chosen one.</summary>
public sealed class ToggleButtonGroup
{
    private readonly IToggleButton _defaultButton;

    public ToggleButtonGroup(IEnumerable<IToggleButton> buttons, IToggleButton defaultButton)
    {
        _defaultButton = defaultButton;
        foreach (IToggleButton button in buttons)
            button.Clicked += (_, _) => SelectedButton = button;

        SelectDefaultButton();
    }

    public IToggleButton? SelectedButton
    {
        get;
        set
        {
            field?.IsSelected = false;
            field = value;
            field?.IsSelected = true;
        }
    }

    public void SelectDefaultButton() => SelectedButton = _defaultButton;
}
