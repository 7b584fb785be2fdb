using System.Numerics;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>The colours of one time of day: everything in a backdrop takes its own from here.</summary>
public sealed record Sky
{
    /// <summary>The name by which levels ask for the sky.</summary>
    public required string Name { get; init; }

    /// <summary>From the horizon to the upper edge of the view.</summary>
    public required Gradient Air { get; init; }

    /// <summary>From the horizon to the lower edge of the view.</summary>
    public required Gradient Water { get; init; }

    /// <summary>The disc of the sun or moon.</summary>
    public required Colour Light { get; init; }

    /// <summary>What that light does to the air around it, and to the water below.</summary>
    public required Colour Halo { get; init; }

    /// <summary>
    /// Where the light stands: x from the middle in heights of the view, y from the horizon (0) to the upper edge (1).
    /// </summary>
    public Vector2 LightPlace { get; init; } = new(0.03f, 0.21f);

    /// <summary>The disc's diameter as a share of the view's height.</summary>
    public float LightSize { get; init; } = 0.2f;

    /// <summary>
    /// The height of the view, in metres, by which the light is placed and measured, if not its own: a higher one then
    /// shows more sky and sea, and no larger sun.
    /// </summary>
    public float? ComposedHeightInM { get; init; }

    /// <summary>The sides of high clouds that the light doesn't reach.</summary>
    public required Colour CloudShade { get; init; }

    /// <summary>The lit edges of high clouds.</summary>
    public required Colour CloudEdge { get; init; }

    /// <summary>The bright veils low over the horizon.</summary>
    public required Colour Veil { get; init; }

    /// <summary>The haze that lies on the horizon.</summary>
    public required Colour Mist { get; init; }

    /// <summary>The lit side of the fog in which a cruiser hides.</summary>
    public required Colour Fog { get; init; }

    /// <summary>The skyline; the nearer one is a little darker.</summary>
    public required Colour Skyline { get; init; }

    /// <summary>The glints on the waves.</summary>
    public required Colour Glint { get; init; }

    /// <summary>Each number gives other clouds.</summary>
    public int CloudPattern { get; init; } = 1;

    /// <summary>1 is a sky full of clouds, 0 an empty one.</summary>
    public float CloudCover { get; init; } = 1;

    /// <summary>How bright the stars are, if there are any.</summary>
    public float Starlight { get; init; }

    public float WindSpeedInMPerS { get; init; } = 0.35f;

    public bool WindMovesLeft { get; init; }
}
