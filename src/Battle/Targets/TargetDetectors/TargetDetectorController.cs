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
public class TargetDetectorController : SceneComponent, ITargetDetector
{
    // A shape that leaves may have lost its target by then, so what it belonged to is kept from the start.
    private readonly Dictionary<SceneObject, ITarget> _touchedTargets = [];
    private readonly TargetColliderHandler _targetColliderHandler;

    public TargetDetectorController() => _targetColliderHandler = new TargetColliderHandler(this);

    public event EventHandler<TargetEventArgs>? TargetEntered;

    public event EventHandler<TargetEventArgs>? TargetExited;

    /// <summary>Begins anew: what is inside already enters in the next step, when its owner listens.</summary>
    public void StartDetecting(TargetGroups unwanted = default)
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

/// <summary>Detects the targets within a radius. It is silent until it is started.</summary>
public sealed class CircleTargetDetectorController : TargetDetectorController
{
    public void Initialise(float radiusInM)
    {
        EnableShapes(false);
        SceneObject.GetRequiredComponent<CircleShape>().Radius = radiusInM;
    }
}

/// <summary>
/// Turns the contacts of single shapes into targets that come and go. A target of several shapes has entered with its
/// first and left with its last one; a destroyed target has left at once.
/// </summary>
public sealed class TargetColliderHandler(TargetDetectorController detector)
{
    private readonly Dictionary<ITarget, int> _contactCounts = [];

    private EventHandler<DestroyedEventArgs> TargetDestroyedHandler => field ??= (_, e) => Release(e.DestroyedTarget);

    public void OnTargetColliderEntered(ITarget target)
    {
        int earlierContacts = _contactCounts.GetValueOrDefault(target);
        _contactCounts[target] = earlierContacts + 1;
        if (earlierContacts > 0)
            return;

        target.Destroyed += TargetDestroyedHandler;
        detector.InvokeTargetEnteredEvent(target);
    }

    public void OnTargetColliderExited(ITarget target)
    {
        if (!_contactCounts.TryGetValue(target, out int contacts))
            return;

        if (contacts > 1)
            _contactCounts[target] = contacts - 1;
        else
            Release(target);
    }

    private void Release(ITarget target)
    {
        if (!_contactCounts.Remove(target))
            return;

        target.Destroyed -= TargetDestroyedHandler;
        detector.InvokeTargetExitedEvent(target);
    }
}
