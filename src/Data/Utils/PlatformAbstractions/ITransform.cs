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
