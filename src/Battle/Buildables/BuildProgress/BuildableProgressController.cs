using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Buildables.BuildProgress;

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
