namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>The simplest low-pass: a follower that closes a part of the distance with each sample.</summary>
internal static class Damping
{
    public static float For(float frequency) => 1 - MathF.Exp(-MathF.Tau * frequency / SoundMixer.SampleRate);
}
