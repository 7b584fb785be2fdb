using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Buildables.ProgressBars;

/// <summary>A bar in the world that fills up inside its outline.</summary>
public abstract class BaseProgressBarController(SpriteRenderer progressBarOutline, FillImage progressSoFar)
    : SceneBehaviourWrapper
{
    /// <summary>Whether the bar goes when there is nothing more to fill.</summary>
    public bool HideWhenFull { get; init; }

    /// <summary>What the bar shows before it hears of anything.</summary>
    public float OriginalProgress { get; init; } = 1;

    public bool AreImagesEnabled
    {
        get => progressBarOutline.IsEnabled && progressSoFar.IsEnabled;
        private set
        {
            progressBarOutline.IsEnabled = value;
            progressSoFar.IsEnabled = value;
        }
    }

    /// <param name="progress">From 0 to 1.</param>
    public void OnProgressChanged(float progress)
    {
        if (!this.Exists())
            return;

        progressSoFar.FillAmount = progress;
        if (progress == 0)
            OnProgressHitsZero();
        else if (progress == 1)
            OnProgressHitsOne();
        else
            ShowProgressBar();
    }

    public void ShowProgressBar() => AreImagesEnabled = true;

    public void HideProgressBar() => AreImagesEnabled = false;

    protected override void OnCreated() => OnProgressChanged(OriginalProgress);

    protected virtual void OnProgressHitsZero() => HideProgressBar();

    protected virtual void OnProgressHitsOne() => AreImagesEnabled = !HideWhenFull;
}
