using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Buildables.BuildProgress;

/// <summary>Sits on the image that fills up on a unit's build button.</summary>
/// <param name="pausedFeedback">What shows that the factory rests.</param>
/// <param name="unitImage">The picture of the unit, for which the rest mark takes the place.</param>
public sealed class BuildProgressFeedbackWrapper(SceneObject pausedFeedback, Image unitImage) : SceneComponent
{
    public BuildProgressFeedback CreateFeedback() =>
        new(SceneObject.GetRequiredComponent<Image>(), new StageObjectIW(pausedFeedback), unitImage);
}
