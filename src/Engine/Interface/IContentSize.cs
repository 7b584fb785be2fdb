using System.Numerics;

namespace Ironwake.Engine.Interface;

/// <summary>Knows how much room its content takes at the width that the rectangle has.</summary>
public interface IContentSize
{
    Vector2 ContentSize { get; }
}
