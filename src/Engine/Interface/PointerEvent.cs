using System.Numerics;
using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>What the pointer did. Programmatic clicks come with the default value.</summary>
public readonly record struct PointerEvent
{
    /// <summary>In screen pixels from the lower left.</summary>
    public Vector2 Position { get; init; }

    /// <summary>The movement in this frame, in pixels.</summary>
    public Vector2 Delta { get; init; }

    /// <summary>Where the button went down.</summary>
    public Vector2 PressPosition { get; init; }

    public PointerButton Button { get; init; }

    /// <summary>Real time since start.</summary>
    public float Time { get; init; }

    /// <summary>The wheel's movement in notches; up is positive.</summary>
    public Vector2 Scroll { get; init; }

    /// <summary>The topmost object under the pointer.</summary>
    public SceneObject? Hit { get; init; }

    /// <summary>The object on which the button went down.</summary>
    public SceneObject? Pressed { get; init; }

    /// <summary>The object that receives the drag, from its beginning to its end.</summary>
    public SceneObject? Dragged { get; init; }
}
