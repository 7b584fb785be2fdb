using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.UI;

/// <summary>A cruiser that lies in the water of a scenery.</summary>
public interface IHullPicture
{
    /// <param name="hull">Nothing for empty water.</param>
    void Show(HullKey? hull, Bodykit? bodykit = null);

    /// <summary>Shows a building in red on a slot that fits it, or a unit beside the hull.</summary>
    /// <param name="item">Nothing for the cruiser alone.</param>
    void PointOut(BuildableKey? item);

    /// <param name="place">In units of the design: from the middle, and up from the water.</param>
    void MoveTo(Vector2 place);
}
