using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine;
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
