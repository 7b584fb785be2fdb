using System.Numerics;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake;

/// <summary>A template component that logic can show, hide, move and scale. A destroyed one must not be used.</summary>
public abstract class SceneBehaviourWrapper : Prefab, IStageObject
{
    public virtual bool IsVisible
    {
        get => SceneObject.IsActive;
        set => SceneObject.IsActive = value;
    }

    public Vector3 Position
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }

    public Vector3 LocalScale
    {
        get => Transform.LocalScale;
        set => Transform.LocalScale = value;
    }
}
