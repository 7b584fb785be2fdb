using System.Numerics;

namespace Ironwake.Utils.PlatformAbstractions;

/// <summary>A scene object as far as logic shows, hides, moves and scales it.</summary>
public interface IStageObject
{
    /// <summary>The object's own switch, true also below a hidden parent.</summary>
    bool IsVisible { get; set; }

    /// <summary>The place in the world.</summary>
    Vector3 Position { get; set; }

    Vector3 LocalScale { get; set; }
}
