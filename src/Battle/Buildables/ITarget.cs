using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;
using Ironwake.Tutorial.Highlighting;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Buildables;

/// <summary>Anything that can be aimed at and damaged.</summary>
public interface ITarget : IDamagable, IRepairable, IHighlightable
{
    Faction Faction { get; }

    TargetType TargetType { get; }

    /// <summary>Metres a second.</summary>
    Vector2 Velocity { get; }

    /// <summary>What the target itself can shoot at.</summary>
    IReadOnlyList<TargetType> AttackCapabilities { get; }

    /// <summary>How much it is worth to whoever chooses between several.</summary>
    TargetValue TargetValue { get; }

    /// <summary>Tints the whole target; black is its usual look.</summary>
    Colour Color { set; }

    /// <summary>False for a template, which is read but never fights.</summary>
    bool IsInScene { get; }

    /// <summary>Width and height in metres.</summary>
    Vector2 Size { get; }

    ITransform Transform { get; }

    Vector2 Position { get; set; }

    Rotation Rotation { get; set; }

    /// <summary>Changes whenever the object is used again for a new thing. See <see cref="TargetLife"/>.</summary>
    int Life { get; }

    bool IsShield { get; }

    /// <summary>True while a shield protects the target from all that doesn't ignore it.</summary>
    bool IsBuildingImmune { get; }

    /// <summary>
    /// Puts the target under one more shield, or under one fewer. Each shield says so once when it begins to protect
    /// and once when it stops.
    /// </summary>
    void SetBuildingImmunity(bool isImmune);
}

/// <summary>Something with health.</summary>
public interface IDamagable
{
    /// <summary>Raised after a hit has taken effect, also after the last one.</summary>
    event EventHandler<DamagedEventArgs>? Damaged;

    event EventHandler? HealthChanged;

    /// <summary>
    /// Raised once, when the health has gone. Also raised for a unit that leaves the battle unharmed: it still has health.
    /// </summary>
    event EventHandler<DestroyedEventArgs>? Destroyed;

    /// <summary>True while there is no health left.</summary>
    bool IsDestroyed { get; }

    float Health { get; }

    float MaxHealth { get; }

    /// <summary>The scene object that carries the thing.</summary>
    SceneObject StageObject { get; }

    /// <summary>Who did the last damage, if anybody is known.</summary>
    ITarget? LastDamagedSource { get; }

    /// <param name="ignoreImmuneStatus">True for what hurts also under a shield.</param>
    /// <param name="isAoeDamage">True for damage that an explosion does around itself.</param>
    void TakeDamage(float damageAmount, ITarget? damageSource, bool ignoreImmuneStatus = false, bool isAoeDamage = false);

    void Destroy();
}

/// <summary>Says who did the damage, if anybody is known.</summary>
public readonly record struct DamagedEventArgs(ITarget? DamageSource);

/// <summary>Says what has been destroyed.</summary>
public sealed class DestroyedEventArgs(ITarget destroyedTarget) : EventArgs
{
    public ITarget DestroyedTarget { get; } = destroyedTarget;
}

/// <summary>The side that a target fights on.</summary>
public enum Faction
{
    /// <summary>On the left: the player, or the host of an online battle.</summary>
    Blues = 0,
    /// <summary>On the right: the computer, or an online battle's guest.</summary>
    Reds = 1,
}

/// <summary>How much a target is worth to whoever chooses between several.</summary>
public enum TargetValue
{
    Low = 0,
    Medium = 1,
    High = 2,
}

/// <summary>Questions about targets that may be missing.</summary>
public static class TargetExtensions
{
    /// <summary>True for a target that is still there and has health left.</summary>
    public static bool IsAlive([NotNullWhen(true)] this ITarget? target) => target.Exists() && !target.IsDestroyed;
}

/// <summary>
/// Remembers a target for later. By then a pool may have handed the same object out again, even to the other side.
/// </summary>
public readonly struct TargetLife(ITarget? target)
{
    private readonly int _life = target?.Life ?? 0;

    /// <summary>The target, dead or alive, until its object is used again.</summary>
    public ITarget? Target => target?.Life == _life ? target : null;
}

/// <summary>Tells which target a shape belongs to.</summary>
public interface ITargetProxy
{
    ITarget Target { get; }
}

/// <summary>Makes the shape of its object a further part of a target that can be hit.</summary>
public sealed class TargetProxy : SceneComponent, ITargetProxy
{
    public ITarget Target { get; private set; } = null!;

    public void Initialise(ITarget target) => Target = target;
}

/// <summary>Marks a place below a target that weapons aim at before all others.</summary>
public sealed class PreferredAimTarget : SceneComponent
{
    /// <summary>The middle of the marker's own shape, or its position if no shape is at work.</summary>
    public Vector2 AimPoint =>
        GetComponent<Shape>() is { IsRunning: true } shape ? shape.Bounds.Centre : Transform.Position2D;
}
