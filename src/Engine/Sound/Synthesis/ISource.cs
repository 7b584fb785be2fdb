namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>The raw material of a layer, before filters and volume.</summary>
internal interface ISource
{
    /// <summary>Makes the next piece.</summary>
    /// <param name="start">The piece's place, in samples from the beginning of the layer.</param>
    void Make(Span<float> piece, int start);
}
