using System.Text;
using Ironwake.Engine.Sound;

namespace Ironwake.Content.Tests;

/// <summary>Writes clips as .wav files, for ears and instruments outside the game.</summary>
internal static class WaveFile
{
    public static void Write(SoundClip clip, string path)
    {
        using BinaryWriter writer = new(File.Create(path));
        int size = clip.Samples.Length * sizeof(short);
        writer.Write(Encoding.ASCII.GetBytes("RIFF"));
        writer.Write(36 + size);
        writer.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)clip.Channels);
        writer.Write(SoundMixer.SampleRate);
        writer.Write(SoundMixer.SampleRate * clip.Channels * sizeof(short));
        writer.Write((short)(clip.Channels * sizeof(short)));
        writer.Write((short)16);
        writer.Write(Encoding.ASCII.GetBytes("data"));
        writer.Write(size);
        foreach (short sample in clip.Samples)
            writer.Write(sample);
    }
}
