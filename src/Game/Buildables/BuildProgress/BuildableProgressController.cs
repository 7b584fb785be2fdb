using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Buildables.BuildProgress;

/// <summary>What stands in a buildable's place while it is built: its outline, which its silhouette fills.</summary>
public sealed class BuildableProgressController(FillImage fillableImage, SpriteRenderer outlineImage) : SceneComponent
{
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
        buildable.StartedConstruction += (_, _) => Show();
        buildable.BuildableProgress += (_, e) => FillableImage.FillAmount = e.Buildable.BuildProgress;
        buildable.CompletedBuildable += (_, _) => Hide();
        buildable.Destroyed += (_, _) => Hide();
    }

    private void Show()
    {
        FillableImage.FillAmount = 0;
        SceneObject.IsActive = true;
    }

    private void Hide() => SceneObject.IsActive = false;
}
