using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>
/// Detects the targets that touch the shapes on its object. Whatever carries the detector is never detected. The
/// object holds nothing else, because the detector puts it on a layer of its own.
/// </summary>
public class TargetDetectorController : SceneComponent, ITargetDetector, ITargetDetectorEventEmitter
{
    // A shape that leaves may have lost its target by then, so what it belonged to is kept from the start.
    private readonly Dictionary<SceneObject, ITarget> _touchedTargets = [];
    private readonly TargetColliderHandler _targetColliderHandler;

    public TargetDetectorController() => _targetColliderHandler = new TargetColliderHandler(this);

    public event EventHandler<TargetEventArgs>? TargetEntered;

    public event EventHandler<TargetEventArgs>? TargetExited;

    /// <summary>Begins anew: what is inside already enters in the next step, when its owner listens.</summary>
    public virtual void StartDetecting(TargetGroups unwanted = default)
    {
        EnableShapes(false);
        SceneObject.SetContactFilter(unwanted.ToIgnoringFilter());
        EnableShapes(true);
    }

    public void InvokeTargetEnteredEvent(ITarget target) => TargetEntered?.Invoke(this, new TargetEventArgs(target));

    public void InvokeTargetExitedEvent(ITarget target) => TargetExited?.Invoke(this, new TargetEventArgs(target));

    protected void EnableShapes(bool areEnabled)
    {
        foreach (Shape shape in SceneObject.GetComponents<Shape>())
            shape.IsEnabled = areEnabled;
    }

    protected override void OnCreated() => SceneObject.Layer = PhysicsLayers.TARGET_DETECTORS;

    protected override void OnContactEnter(Shape other)
    {
        if (!FactoryProvider.Role.IsSimulating)
            return;

        ITarget? target = other.SceneObject.GetComponentInParents<ITargetProxy>()?.Target;
        if (target is null || IsPartOfDetector(target))
            return;

        _touchedTargets[other.SceneObject] = target;
        _targetColliderHandler.OnTargetColliderEntered(target);
    }

    protected override void OnContactExit(Shape other)
    {
        if (_touchedTargets.Remove(other.SceneObject, out ITarget? target))
            _targetColliderHandler.OnTargetColliderExited(target);
    }

    private bool IsPartOfDetector(ITarget target)
    {
        for (SceneObject? at = target.StageObject; at is not null; at = at.Parent)
        {
            if (at == SceneObject)
                return true;
        }

        return false;
    }
}
