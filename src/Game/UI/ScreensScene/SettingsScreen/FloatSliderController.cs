namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>A slider for a share, which it shows in per cent.</summary>
public sealed class FloatSliderController : SliderControllerBase<float>
{
    protected override float ToSlider(float value) => value;

    protected override float FromSlider(float value) => value;

    protected override string Describe(float value) => $"{(int)MathF.Round(value * 100)}%";
}
