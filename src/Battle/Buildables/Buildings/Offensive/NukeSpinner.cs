using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Movement;

namespace Ironwake.Buildables.Buildings.Offensive;

/// <summary>The likeness of the nuke that stands in the silo until the real one is there.</summary>
public sealed class NukeSpinner : SceneComponent
{
    private ConstantRotationController? _rotationController;

    public SpriteRenderer Renderer => SceneObject.GetRequiredComponent<SpriteRenderer>();

    public float RotateSpeedInDegreesPerS { get; init; }

    public void StartRotating() => _rotationController = new ConstantRotationController(RotateSpeedInDegreesPerS, Transform);

    public void StopRotating() => _rotationController = null;

    protected override void OnStep() => _rotationController?.Rotate();
}
