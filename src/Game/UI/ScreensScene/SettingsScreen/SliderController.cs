namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>A slider for a level.</summary>
public sealed class SliderController : SliderControllerBase<int>
{
    protected override float ToSlider(int value) => value;

    protected override int FromSlider(float value) => (int)MathF.Round(value);

    protected override string Describe(int value) => $"{value}";
}
