using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>A switch that is on or off.</summary>
public sealed class Toggle : Control, IPointerClick
{
    private bool _isOn;

    /// <summary>Raised after the value has changed, by the player or by code.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
                return;
            SetSilently(value);
            Changed?.Invoke(value);
        }
    }

    /// <summary>What is seen only while the toggle is on, such as a tick, with all below it.</summary>
    public Graphic? Mark
    {
        get;
        set
        {
            field = value;
            ShowMark();
        }
    }

    /// <summary>Sets the value without raising <see cref="Changed"/>.</summary>
    public void SetSilently(bool isOn)
    {
        _isOn = isOn;
        ShowMark();
    }

    protected override void Submit() => IsOn = !IsOn;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Primary && CanInteract)
            IsOn = !IsOn;
    }

    private void ShowMark()
    {
        if (Mark is { } mark)
        {
            mark.IsEnabled = _isOn;
            mark.SceneObject.IsActive = _isOn || mark.SceneObject == SceneObject;
        }
        else
        {
            IsSelected = _isOn;
        }
    }
}
