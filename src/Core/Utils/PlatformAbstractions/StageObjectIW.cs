using System.Numerics;
using Ironwake.Engine;

namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>A scene object. Once that is gone, it is invisible and does nothing.</summary>
public sealed class StageObjectIW(SceneObject platformObject) : IStageObject
{
    public bool IsAlive => platformObject.Exists();

    public bool IsVisible
    {
        get => IsAlive && platformObject.IsActive;
        set
        {
            if (IsAlive)
                platformObject.IsActive = value;
        }
    }

    public Vector3 Position
    {
        get => IsAlive ? platformObject.Transform.Position : Vector3.Zero;
        set
        {
            if (IsAlive)
                platformObject.Transform.Position = value;
        }
    }

    public Vector3 LocalScale
    {
        get => IsAlive ? platformObject.Transform.LocalScale : Vector3.Zero;
        set
        {
            if (IsAlive)
                platformObject.Transform.LocalScale = value;
        }
    }
}

/// <summary>A scene object as far as logic shows, hides, moves and scales it.</summary>
public interface IStageObject
{
    /// <summary>The object's own switch, true also below a hidden parent.</summary>
    bool IsVisible { get; set; }

    /// <summary>The place in the world.</summary>
    Vector3 Position { get; set; }

    Vector3 LocalScale { get; set; }
}
