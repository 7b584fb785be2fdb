namespace Ironwake.UI.Cameras.Targets.Providers;

/// <summary>Gives the target that the game's code sets.</summary>
public class StaticCameraTargetProvider(int priority) : UserInputCameraTargetProvider
{
    public override int Priority { get; } = priority;

    public virtual void SetTarget(CameraTarget? target) => Target = target;
}
