using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.Utils.Fetchers.Cache;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.Loading;

/// <summary>The screen that covers the change from one scene to the next, with a hint or what is loading.</summary>
public sealed class LoadingScreenController : SceneComponent
{
    /// <summary>The loading screen, until it is destroyed.</summary>
    public static LoadingScreenController? Instance { get => field.Exists() ? field : null; private set; }

    public Label? LoadingText { get; init; }

    /// <summary>Holds a hidden logo for each language, named after its locale. A language without one gets the first.</summary>
    public SceneObject? Logos { get; init; }

    /// <summary>The screen is gone for the game at once, and fades for the eye.</summary>
    public void Destroy()
    {
        Instance = null;
        SceneObject.IsActive = false;
        GameHost.Current.Pointer.IgnoreRestOfDoubleClick();
        CallAfter(Transition.ArrivalTimeInS, SceneObject.Destroy, TimeBase.Real);
    }

    /// <summary>The lines of the scene change are for developers, so they go to the log and not to the screen.</summary>
    public void LogToScreen(string line) => Log.Information($"[LoadingScreen] {line}");

    protected override void OnCreated()
    {
        Instance = this;
        LoadingText?.Text = SceneNavigator.LoadingScreenHint ?? LocTableCache.CommonTable.GetString("Loading/Starting");
        if (Logos is { Children: [var first, ..] })
            (Logos.FindDescendant(GameHost.Current.Texts.SelectedLocale?.Name ?? "") ?? first).IsActive = true;
    }

    protected override void OnEnabled() => PrefabCache.ProgressChanged += OnProgressChanged;

    protected override void OnDisabled() => PrefabCache.ProgressChanged -= OnProgressChanged;

    private void OnProgressChanged(LoadProgress progress)
    {
        if (!string.IsNullOrWhiteSpace(progress.Message))
            LoadingText?.Text = progress.Message;
    }
}
