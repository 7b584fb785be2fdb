using Ironwake.Engine.Drawing;

namespace Ironwake.Buildables;

/// <summary>Something that screens show with picture, name and description.</summary>
public interface IComparableItem
{
    Sprite? Sprite { get; }

    string Description { get; }

    string Name { get; }
}
