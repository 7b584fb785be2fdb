using Ironwake.Engine.Drawing;

namespace Ironwake.Buildables.ProgressBars;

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
