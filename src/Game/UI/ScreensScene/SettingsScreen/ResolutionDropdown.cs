using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>Offers the usual resolutions, the display's own, and the one that is set.</summary>
public sealed class ResolutionDropdown : DropdownController
{
    // What is set while no entry is chosen.
    private Vector2 _unlisted;

    public event EventHandler? ResolutionChanged;

    /// <summary>The widest first, and of equally wide ones the tallest.</summary>
    public required List<Vector2> Resolutions { get; init; }

    public Vector2 Resolution => SelectedIndex >= 0 ? Resolutions[SelectedIndex] : _unlisted;

    public static string FormatResolution(float width, float height) => $"{(int)width}x{(int)height}";

    public void Initialise(float selectedWidth, float selectedHeight)
    {
        _unlisted = new Vector2(selectedWidth, selectedHeight);
        Insert(GameHost.Current.Window.DisplaySize);
        Insert(_unlisted);
        Fill(Resolutions.Select(size => new DropdownOption(FormatResolution(size.X, size.Y))), Resolutions.LastIndexOf(_unlisted));
    }

    public void ResetToDefaults(float width, float height)
    {
        _unlisted = new Vector2(width, height);
        SelectedIndex = Resolutions.IndexOf(_unlisted);
    }

    protected override void OnSelectionChanged() => ResolutionChanged?.Invoke(this, EventArgs.Empty);

    /// <summary>One that is smaller than all others isn't offered.</summary>
    private void Insert(Vector2 resolution)
    {
        int place = Resolutions.FindIndex(other => other.X < resolution.X || other.X == resolution.X && other.Y <= resolution.Y);
        if (place >= 0 && !Resolutions.Contains(resolution))
            Resolutions.Insert(place, resolution);
    }
}
