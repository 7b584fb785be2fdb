using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>Does something when it is clicked.</summary>
public sealed class Button : Control, IPointerClick
{
    public event Action? Clicked;

    /// <summary>Clicks the button from code, also while it is hidden.</summary>
    public void Click() => Clicked?.Invoke();

    /// <summary>Makes <paramref name="action"/> the only thing that a click does.</summary>
    public void ReplaceListeners(Action? action) => Clicked = action;

    protected override void Submit() => Click();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Primary && CanInteract)
            Click();
    }
}
