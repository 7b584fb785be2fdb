using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.LevelsScreen;

/// <summary>A set's dot in the strip below the chart. That of the visible set is larger and has the keyboard.</summary>
public sealed class NavigationFeedbackButton : SceneComponent
{
    private const float NOT_SELECTED_SIZE_MULTIPLIER = 0.75f;

    private LevelsScreenController? _levelsScreen;
    private int _setIndex;

    public required Button Button { get; init; }

    public void Initialise(LevelsScreenController levelsScreen, int setIndex, bool isEnabled)
    {
        Unsubscribe();
        _levelsScreen = levelsScreen;
        _setIndex = setIndex;
        _levelsScreen.VisibleSetChanged += OnVisibleSetChanged;
        Button.IsInteractable = isEnabled;
        Button.ReplaceListeners(NavigateToSet);
        ShowSelection();
    }

    public void NavigateToSet() => _levelsScreen?.ShowSet(_setIndex);

    protected override void OnGone() => Unsubscribe();

    private void Unsubscribe() => _levelsScreen?.VisibleSetChanged -= OnVisibleSetChanged;

    private void OnVisibleSetChanged(object? sender, EventArgs e) => ShowSelection();

    private void ShowSelection()
    {
        bool isSelected = _levelsScreen?.VisibleSetIndex == _setIndex;
        Button.IsSelected = isSelected;
        Transform.LocalScale = new Vector3(new Vector2(isSelected ? 1 : NOT_SELECTED_SIZE_MULTIPLIER), 1);

        // A chart that is refreshed while it is closed leaves the keyboard where it is.
        if (isSelected && Button is { IsInteractable: true, IsRunning: true })
            Button.Focus();
    }
}
