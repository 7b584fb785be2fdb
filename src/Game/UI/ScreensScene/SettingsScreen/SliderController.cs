using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>A slider for a level.</summary>
public sealed class SliderController : SliderControllerBase<int>
{
    protected override float ToSlider(int value) => value;

    protected override int FromSlider(float value) => (int)MathF.Round(value);

    protected override string Describe(int value) => $"{value}";
}

/// <summary>Keeps the value of the slider on or below its object in a property that others watch, and shows it in words.</summary>
public abstract class SliderControllerBase<T> : SceneComponent where T : struct
{
    private readonly SettableBroadcastingProperty<T> _sliderValue = new(default);
    private Slider _slider = null!;

    public required Label TextSliderValue { get; init; }

    public IBroadcastingProperty<T> SliderValue => _sliderValue;

    /// <summary>Called once.</summary>
    public void Initialise(T selectedValue, IRange<T> validRange)
    {
        _sliderValue.Value = selectedValue;
        _slider = SceneObject.GetComponentsInChildren<Slider>(includeInactive: true)[0];
        _slider.SetRange(ToSlider(validRange.Min), ToSlider(validRange.Max));
        _slider.SetSilently(ToSlider(selectedValue));
        _slider.Changed += OnSliderChanged;
        TextSliderValue.Text = Describe(selectedValue);
    }

    public void ResetToDefaults(T value) => _slider.Value = ToSlider(value);

    protected abstract float ToSlider(T value);

    protected abstract T FromSlider(float value);

    protected abstract string Describe(T value);

    private void OnSliderChanged(float value)
    {
        _sliderValue.Value = FromSlider(value);
        TextSliderValue.Text = Describe(_sliderValue.Value);
    }
}

/// <summary>A slider for a share, which it shows in per cent.</summary>
public sealed class FloatSliderController : SliderControllerBase<float>
{
    protected override float ToSlider(float value) => value;

    protected override float FromSlider(float value) => value;

    protected override string Describe(float value) => $"{(int)MathF.Round(value * 100)}%";
}
