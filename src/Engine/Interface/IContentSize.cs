using System.Numerics;

namespace Ironwake.Engine.Interface;

/// <summary>Knows how much room its content takes.</summary>
public interface IContentSize
{
    /// <summary>The room that it takes if it may be so wide; the width can be infinite.</summary>
    Vector2 GetContentSize(float width);
}
