using Ironwake.Engine.Physics;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>Detects the targets within a radius. It is silent until it is started.</summary>
public sealed class CircleTargetDetectorController : TargetDetectorController
{
    public void Initialise(float radiusInM)
    {
        EnableShapes(false);
        SceneObject.GetRequiredComponent<CircleShape>().Radius = radiusInM;
    }
}
