namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>The simplest low-pass is a follower that closes this share of the distance with each sample.</summary>
internal static class LowPassShare
{
    public static float For(float frequency) => 1 - MathF.Exp(-MathF.Tau * frequency / SoundMixer.SampleRate);
}
