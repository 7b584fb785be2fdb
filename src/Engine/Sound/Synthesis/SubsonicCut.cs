namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>Takes out what only moves the loudspeaker and can't be heard.</summary>
internal sealed class SubsonicCut : IEffect
{
    private const float LowestTone = 25;

    private Filter _left = new(FilterKind.High);
    private Filter _right = new(FilterKind.High);

    public void Apply(Recording recording)
    {
        _left.Apply(recording.Left, LowestTone, 0.7f);
        _right.Apply(recording.Right, LowestTone, 0.7f);
    }
}
