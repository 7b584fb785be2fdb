using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;

namespace Ironwake.Scenes.Test.Backdrops;

/// <summary>Gives the window other shapes, with the bracket keys.</summary>
internal sealed class AspectRatioTestSimulator : SceneComponent
{
    private int _currentPresetIndex;

    public IReadOnlyList<(int Width, int Height)> TestResolutions { get; init; } =
        [(1920, 1080), (1920, 1440), (2560, 1080), (1080, 1920), (2400, 1000)];

    public required Label DisplayText { get; init; }

    public void NextAspectRatio() => ApplyResolution(_currentPresetIndex + 1);

    public void PreviousAspectRatio() => ApplyResolution(_currentPresetIndex + TestResolutions.Count - 1);

    protected override void OnFrame()
    {
        InputState input = GameHost.Current.Input;
        if (input.WasPressed(KeyCode.RightBracket))
            NextAspectRatio();
        else if (input.WasPressed(KeyCode.LeftBracket))
            PreviousAspectRatio();
    }

    private void ApplyResolution(int presetIndex)
    {
        _currentPresetIndex = presetIndex % TestResolutions.Count;
        (int width, int height) = TestResolutions[_currentPresetIndex];
        float aspect = (float)width / height;

        GameHost.Current.Window.Show(WindowMode.Windowed, width, height);
        DisplayText.Text = $"Resolution: {width}x{height}\nAspect: {aspect:F3}";
        Log.Information($"[AspectRatioTest] Applied resolution: {width}x{height} (aspect: {aspect:F3})");
    }
}
