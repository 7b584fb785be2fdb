namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>Makes a sound effect from its layers.</summary>
internal sealed class SoundRenderer(string name, SoundDescription sound) : IRenderer
{
    public int FrameCount { get; } = (int)MathF.Round(sound.Length * SoundMixer.SampleRate);

    public int Channels => 1;

    public float[] Render()
    {
        Recording recording = new(FrameCount);
        uint seed = Randomness.Hash(name) + (uint)sound.Seed;
        for (int i = 0; i < sound.Layers.Length; i++)
            AddLayer(recording, sound.Layers[i], Randomness.Mix(seed + (uint)i));

        Mastering.Finish(recording, sound, isMono: true);
        return recording.Left;
    }

    private void AddLayer(Recording recording, Layer layer, uint seed)
    {
        if (sound.Loop && layer.IsSteady)
        {
            // The first round only brings filters into swing.
            float[] round = new float[recording.Length];
            LayerVoice steady = new(layer, note: 1, sound.Length, seed, loopLength: recording.Length / (float)SoundMixer.SampleRate);
            steady.Fill(round);
            steady.Fill(round);
            recording.Add(round, 0, 1, 0, isLoop: true);
            return;
        }

        Repeat repeat = layer.Repeat ?? new Repeat { Times = 1, Every = 0 };
        for (int stroke = 0; stroke < repeat.Times; stroke++)
        {
            float late = repeat.Scatter * repeat.Every * Randomness.Unit(seed, -100 - stroke);
            float soft = repeat.Scatter * 9 * Randomness.Unit(seed, -200 - stroke);
            float start = layer.At + stroke * repeat.Every + late;
            float held = layer.Length ?? MathF.Max(0, sound.Length - start - layer.Release);

            LayerVoice voice = new(layer, MathF.Pow(2, stroke * repeat.Climb / 12), held, seed + (uint)stroke);
            float[] samples = new float[Math.Min(voice.Length, recording.Length)];
            voice.Fill(samples);
            float gain = Decibels.ToGain(stroke * repeat.Fade - soft);
            recording.Add(samples, (int)(start * SoundMixer.SampleRate), gain, 0, sound.Loop);
        }
    }
}
