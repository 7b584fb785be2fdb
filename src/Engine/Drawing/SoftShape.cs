namespace Ironwake.Engine.Drawing;

/// <summary>
/// The small soft pictures of light and smoke that all effects share. All are white, to be coloured when drawn,
/// but for the fireball.
/// </summary>
public enum SoftShape
{
    /// <summary>Light that fades evenly from the middle: lamps, halos.</summary>
    Glow,

    /// <summary>A tight hot point with a faint halo.</summary>
    Spark,

    /// <summary>A puff with an even body and a soft rim.</summary>
    Smoke,

    /// <summary>A thin circle, for blast waves.</summary>
    Ring,

    /// <summary>White-hot in the middle, over yellow and orange to red; in its own colours.</summary>
    Fireball,

    /// <summary>A star of uneven rays: the flash at a muzzle.</summary>
    Flash,

    /// <summary>A band that is soft at its upper and lower edge: beams, trails.</summary>
    Band,

    /// <summary>Plain colour to the edges.</summary>
    Solid,

    /// <summary>A cloud of many balls with shaded folds: rolling fire, thick smoke.</summary>
    Billow,
}
