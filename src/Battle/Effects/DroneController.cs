using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;

namespace Ironwake.Effects;

/// <summary>A builder drone that the player sees.</summary>
public interface IDroneController : IPoolable<DroneActivationArgs>
{
    event EventHandler? Activated;

    Faction Faction { get; }

    void Deactivate();
}

/// <param name="Position">Where the drone appears.</param>
/// <param name="SourceTransform">What the drone follows, if that moves.</param>
public readonly record struct DroneActivationArgs(Vector2 Position, Faction Faction, Transform? SourceTransform = null);

/// <summary>A builder drone that hovers over what it works on.</summary>
public sealed class DroneController : Prefab, IDroneController
{
    private Ornament _hovering = null!;
    private Transform? _sourceTransform;
    private Vector3 _offset;

    public event EventHandler? Activated;

    public event EventHandler? Deactivated;

    public Faction Faction { get; private set; }

    public override void StaticInitialise()
    {
        base.StaticInitialise();
        _hovering = SceneObject.GetRequiredComponentInChildren<Ornament>();
        SceneObject.IsActive = false;
    }

    public void Activate(DroneActivationArgs activationArgs)
    {
        Vector3 position = new(activationArgs.Position, 0);
        _sourceTransform = activationArgs.SourceTransform;
        if (_sourceTransform is not null)
            _offset = position - _sourceTransform.Position;

        Transform.Position = position;
        SceneObject.IsActive = true;
        Faction = activationArgs.Faction;
        // Several drones at one place must not move in step.
        _hovering.NormalisedTime = RandomGenerator.Value;
        Activated?.Invoke(this, EventArgs.Empty);
    }

    public void Deactivate()
    {
        _sourceTransform = null;
        SceneObject.IsActive = false;
        Deactivated?.Invoke(this, EventArgs.Empty);
    }

    protected override void OnShow()
    {
        if (_sourceTransform is { SceneObject.IsGone: false })
            Transform.Position = _sourceTransform.Position + _offset;
    }
}
