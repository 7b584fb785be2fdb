namespace Ironwake.Effects.Beams;

/// <summary>What is left of a beam for a moment.</summary>
public enum BeamBreakupStyle
{
    /// <summary>Embers.</summary>
    Laser = 0,

    /// <summary>Small blue sparks.</summary>
    Electric = 1,
}
