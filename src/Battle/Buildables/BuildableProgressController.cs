using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Buildables;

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

    protected void OnProgressHitsZero() => HideProgressBar();

    protected void OnProgressHitsOne() => AreImagesEnabled = !HideWhenFull;
}

/// <summary>Shows how far the work on a building or unit has come.</summary>
public sealed class BuildableProgressBarController(SpriteRenderer progressBarOutline, FillImage progressSoFar)
    : BaseProgressBarController(progressBarOutline, progressSoFar)
{
    public IBuildable? Buildable
    {
        get;
        set
        {
            field?.BuildableProgress -= OnBuildableProgress;
            field = value;
            if (field is null)
                return;

            field.BuildableProgress += OnBuildableProgress;
            OnProgressChanged(field.BuildProgress);
        }
    }

    private void OnBuildableProgress(object? sender, BuildProgressEventArgs e) => OnProgressChanged(e.Buildable.BuildProgress);
}

/// <summary>What stands in a buildable's place while it is built: its outline, which its silhouette fills.</summary>
/// <param name="seamImage">The same silhouette, of which a narrow band glows where the drones weld.</param>
public sealed class BuildableProgressController(FillImage fillableImage, SpriteRenderer outlineImage, FillImage? seamImage = null)
    : SceneComponent
{
    private const float SeamHeightInM = 0.06f;

    public FillImage FillableImage { get; } = fillableImage;

    public SpriteRenderer OutlineImage { get; } = outlineImage;

    public Colour Tint
    {
        set
        {
            FillableImage.Tint = value;
            OutlineImage.Tint = value;
        }
    }

    public void Initialise(IBuildable buildable)
    {
        Hide();
        buildable.BuildableProgress += (_, e) => ShowProgress(e.Buildable.BuildProgress);
    }

    /// <param name="buildProgress">From 0 to 1.</param>
    public void ShowProgress(float buildProgress)
    {
        FillableImage.FillAmount = buildProgress;
        if (seamImage is null || FillableImage.Sprite is not { } sprite)
            return;

        seamImage.FillStart = buildProgress;
        seamImage.FillAmount = buildProgress + SeamHeightInM / sprite.Size.Y;
    }

    public void Show()
    {
        ShowProgress(0);
        SceneObject.IsActive = true;
    }

    public void Hide() => SceneObject.IsActive = false;
}
