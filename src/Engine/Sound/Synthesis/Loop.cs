namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>The length after which a steady sound must be where it was, in seconds; 0 if it needn't.</summary>
internal readonly record struct Loop(float Length)
{
    public bool IsNone => Length <= 0;

    /// <summary>The nearest frequency that fits in a whole number of times.</summary>
    public float Fit(float frequency) => IsNone ? frequency : MathF.Max(1, MathF.Round(frequency * Length)) / Length;

    /// <summary>Where a slow movement stands at a time, from −1 to 1.</summary>
    public float At(Wobble wobble, float time) => Sine.At(Fit(wobble.Rate) * time);
}
