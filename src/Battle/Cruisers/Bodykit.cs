using Ironwake.Engine.Drawing;

namespace Ironwake.Cruisers;

/// <summary>A skin for one hull.</summary>
public sealed class Bodykit : Prefab
{
    /// <summary>The whole silhouette of the hull in this skin.</summary>
    public Sprite? BodykitImage { get; set; }

    /// <summary>Paint and lights in their own colours, to lie over the silhouette, pivot on pivot.</summary>
    public Sprite? Paintwork { get; set; }

    /// <summary>The hull that the skin fits.</summary>
    public HullType CruiserType { get; set; } = HullType.None;
}
