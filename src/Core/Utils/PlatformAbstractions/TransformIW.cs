using System.Numerics;
using Ironwake.Engine;

namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>Where a scene object is and which way it looks.</summary>
public interface ITransform
{
    Transform PlatformObject { get; }

    /// <summary>The place in the world.</summary>
    Vector3 Position { get; set; }

    Vector3 EulerAngles { get; }

    /// <summary>The direction of the object's own x axis.</summary>
    Vector2 Right { get; }

    /// <summary>The direction of the object's own y axis.</summary>
    Vector2 Up { get; }

    Rotation Rotation { get; }

    /// <summary>True when the object looks to the left.</summary>
    bool IsMirroredAcrossYAxis { get; }

    /// <summary>Turns the object about z.</summary>
    void Rotate(float degrees);

    void SetParent(Transform? parent, bool worldPositionStays);
}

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
