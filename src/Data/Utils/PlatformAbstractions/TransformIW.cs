using System.Numerics;
using Ironwake.Engine;

namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>The transform of a scene object. Once that is gone, it stands at the origin and doesn't move.</summary>
public sealed class TransformIW(Transform platformObject) : ITransform
{
    public Transform PlatformObject { get; } = platformObject;

    public bool IsAlive => PlatformObject.SceneObject.Exists();

    public Vector3 Position
    {
        get => IsAlive ? PlatformObject.Position : Vector3.Zero;
        set
        {
            if (IsAlive)
                PlatformObject.Position = value;
        }
    }

    public Vector3 EulerAngles => Rotation.EulerAngles;

    public Vector2 Right => Rotation.Right;

    public Vector2 Up => Rotation.Up;

    public Rotation Rotation => IsAlive ? PlatformObject.Rotation : Rotation.Identity;

    public bool IsMirroredAcrossYAxis => Rotation.IsMirrored;

    public void Rotate(float degrees)
    {
        if (IsAlive)
            PlatformObject.Rotate(degrees);
    }

    public void SetParent(Transform? parent, bool worldPositionStays)
    {
        if (IsAlive)
            PlatformObject.SceneObject.SetParent(parent?.SceneObject, worldPositionStays);
    }
}
