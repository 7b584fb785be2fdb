using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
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

/// <summary>Starts its object's animation somewhere in the middle, so that no two loading screens look the same.</summary>
public sealed class RandomAnimationStart : SceneComponent
{
    public const string DefaultAnimationName = "LoadingScreenBackground";

    public string AnimationName { get; init; } = DefaultAnimationName;

    /// <summary>A fraction of the animation's length.</summary>
    public float EarliestAnimationStartTime { get; init; }

    /// <inheritdoc cref="EarliestAnimationStartTime"/>
    public float LatestAnimationStartTime { get; init; } = 1;

    protected override void OnFirstFrame()
    {
        if (GetComponent<Animator>() is not { } animator)
        {
            Log.Error("Animator component not found.");
            return;
        }

        float latest = Math.Min(LatestAnimationStartTime, 1);
        float earliest = Math.Min(Math.Max(EarliestAnimationStartTime, 0), latest);
        animator.Play(AnimationName, layer: 0, LookRandom.Range(earliest, latest));
    }
}
