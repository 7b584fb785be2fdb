using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>A switch that is on or off.</summary>
public sealed class Toggle : Control, IPointerClick
{
    private bool _isOn;
    private ToggleGroup? _group;

    /// <summary>Raised after the value has changed, by the player or by code.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value || !value && _group is { } group && !group.CanTurnOff(this))
                return;
            SetSilently(value);
            if (value)
                _group?.TurnOthersOff(this);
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

    /// <summary>The toggles of which only one is on.</summary>
    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            _group?.Remove(this);
            _group = value;
            _group?.Add(this);
        }
    }

    /// <summary>Sets the value without raising <see cref="Changed"/> and without a word to the group.</summary>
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

    protected internal override void OnGone() => Group = null;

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
