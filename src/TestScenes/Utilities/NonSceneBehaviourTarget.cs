/*
 * Holds the values of a target as plain settable properties, so that logic can be tried on it
 * without a scene. The properties are independent: setting Health to 0 does not set IsDestroyed,
 * and setting Position does not move Transform. Members that would act on the target either do
 * nothing or throw.
 */
using Ironwake.Engine.Drawing;
using Ironwake.Tutorial.Highlighting;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Scenes.Test.Utilities;

/// <summary>A target in no scene, for logic that only reads one. Nothing can happen to it.</summary>
internal sealed class NonSceneBehaviourTarget : ITarget
{
    /// <summary>
    /// The empty accessors let code subscribe and unsubscribe without effect: handlers are not
    /// kept, and the event cannot be raised.
    /// </summary>
    public event EventHandler<DamagedEventArgs>? Damaged { add { } remove { } }

    public event EventHandler? HealthChanged { add { } remove { } }

    public event EventHandler<DestroyedEventArgs>? Destroyed { add { } remove { } }

    public Faction Faction { get; set; }

    public TargetType TargetType { get; set; }

    public Vector2 Velocity { get; set; }

    public IReadOnlyList<TargetType> AttackCapabilities { get; set; } = [];

    public TargetValue TargetValue { get; set; }

    public Colour Color { get; set; }

    public bool IsInScene { get; set; }

    public Vector2 Size { get; set; }

    /// <summary>
    /// Null until set, despite its type, as are RepairCommand and StageObject; set those that the
    /// logic under test reads.
    /// </summary>
    public ITransform Transform { get; set; } = null!;

    public Vector2 Position { get; set; }

    public Rotation Rotation { get; set; }

    public float HealthGainPerDroneS { get; set; }

    public RepairCommand RepairCommand { get; set; } = null!;

    public bool IsDestroyed { get; set; }

    public float Health { get; set; }

    public float MaxHealth { get; set; }

    public SceneObject StageObject { get; set; } = null!;

    public ITarget? LastDamagedSource { get; set; }

    public Vector2 DroneAreaSize { get; set; }

    public Vector2 DroneAreaPosition { get; set; }

    public int Life => 0;

    public bool IsShield => false;

    public bool IsBuildingImmune => false;

    /// <summary>
    /// Ignores its argument: IsBuildingImmune stays false even after a call with true.
    /// </summary>
    public void SetBuildingImmunity(bool isImmune) { }

    /// <summary>
    /// Throws, like Destroy and CreateHighlightArgs, so logic that does more than read the target
    /// fails at once and not silently.
    /// </summary>
    public void TakeDamage(float damageAmount, ITarget? damageSource, bool ignoreImmuneStatus = false, bool isAoeDamage = false) =>
        throw new NotImplementedException();

    public void Destroy() => throw new NotImplementedException();

    public HighlightArgs CreateHighlightArgs(HighlightArgsFactory highlightArgsFactory) => throw new NotImplementedException();
}
