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
