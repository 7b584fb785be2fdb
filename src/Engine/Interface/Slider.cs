using System.Numerics;
using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>Chooses a number by dragging along its width.</summary>
public sealed class Slider : Control, IDrag
{
    private float _minimum;
    private float _maximum = 1;

    // As it was set. The range may be set after it and only then let it through.
    private float _wanted;

    /// <summary>Raised after the value has changed, by the player or by code.</summary>
    public event Action<float>? Changed;

    public float Minimum
    {
        get => _minimum;
        set => SetRange(value, _maximum);
    }

    public float Maximum
    {
        get => _maximum;
        set => SetRange(_minimum, value);
    }

    public bool IsWholeNumbers { get; set; }

    public float Value
    {
        get
        {
            float value = IsWholeNumbers ? MathF.Round(_wanted) : _wanted;
            return Math.Max(_minimum, Math.Min(value, _maximum));
        }
        set
        {
            float before = Value;
            SetSilently(value);
            RaiseIfChanged(before);
        }
    }

    /// <summary>The value's place in the range, from 0 to 1.</summary>
    public float Share => _maximum > _minimum ? (Value - _minimum) / (_maximum - _minimum) : 0;

    /// <summary>Grows with the value.</summary>
    public Image? Bar
    {
        get;
        set
        {
            field = value;
            ShowValue();
        }
    }

    /// <summary>Moves with the value; its parent is the way along which it goes.</summary>
    public RectTransform? Handle
    {
        get;
        set
        {
            field = value;
            ShowValue();
        }
    }

    /// <summary>Sets the value without raising <see cref="Changed"/>.</summary>
    public void SetSilently(float value)
    {
        _wanted = float.IsNaN(value) ? _minimum : value;
        ShowValue();
    }

    public void SetRange(float minimum, float maximum)
    {
        float before = Value;
        _minimum = minimum;
        _maximum = maximum;
        ShowValue();
        RaiseIfChanged(before);
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        Follow(pointer);
    }

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    private void Follow(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary || !CanInteract)
            return;

        RectTransform way = Handle?.SceneObject.Parent?.RectTransform ?? RectTransform;
        Rect area = way.Area;
        float along = way.ScreenToLocal(pointer.Position).X - area.X;
        float share = area.Width > 0 ? Math.Clamp(along / area.Width, 0, 1) : 0;
        Value = float.Lerp(_minimum, _maximum, share);
    }

    private void ShowValue()
    {
        if (Bar is { } bar)
            bar.FillAmount = Share;
        if (Handle is { } handle)
            handle.SetAnchors(new Vector2(Share, 0.5f), new Vector2(Share, 0.5f));
    }

    private void RaiseIfChanged(float before)
    {
        if (Value != before)
            Changed?.Invoke(Value);
    }
}
