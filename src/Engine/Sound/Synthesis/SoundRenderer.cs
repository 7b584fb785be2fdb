namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>Makes a sound effect from its layers.</summary>
internal sealed class SoundRenderer(string name, SoundDescription sound) : IRenderer
{
    // How many decibels the weakest of fully scattered strokes loses.
    private const float SoftestStroke = 9;

    public int FrameCount { get; } = (int)MathF.Round(sound.Length * SoundMixer.SampleRate);

    public int Channels => 1;

    public short[] Render()
    {
        using Recording recording = new(FrameCount);
        uint seed = Randomness.Hash(name) + (uint)sound.Seed;
        for (int i = 0; i < sound.Layers.Length; i++)
            AddLayer(recording, sound.Layers[i], Randomness.Mix(seed + (uint)i));

        Mastering.Finish(recording, sound, isMono: true);
        return recording.ToSamples(Channels);
    }

    private void AddLayer(Recording recording, Layer layer, uint seed)
    {
        if (sound.Loop && layer.IsSteady)
            AddSteady(recording, layer, seed);
        else if (layer.Repeat is { } repeat)
            AddStrokes(recording, layer, repeat, seed);
        else
            AddStroke(recording, layer, layer.At, seed);
    }

    private void AddSteady(Recording recording, Layer layer, uint seed)
    {
        // The first round only brings filters into swing.
        using NativeArray<float> round = new(recording.Length);
        LayerVoice voice = new(layer, note: 1, sound.Length, seed, new Loop(recording.Length / (float)SoundMixer.SampleRate));
        voice.Fill(round.Values);
        voice.Fill(round.Values);
        recording.Add(round.Values, start: 0, gain: 1, pan: 0, isLoop: true);
    }

    private void AddStrokes(Recording recording, Layer layer, Repeat repeat, uint seed)
    {
        uint lateness = Randomness.Mix(seed);
        uint softness = Randomness.Mix(lateness);
        for (int i = 0; i < repeat.Times; i++)
        {
            // The first stroke is on time, whatever the others do: a sound begins when it is asked for.
            float late = i == 0 ? 0 : repeat.Scatter * Randomness.Unit(lateness, i);
            float start = layer.At + repeat.Every * (i + late);
            float volume = i * repeat.Fade - SoftestStroke * repeat.Scatter * Randomness.Unit(softness, i);
            AddStroke(recording, layer, start, seed + (uint)i, volume, MathF.Pow(2, i * repeat.Climb / Pitch.Octave));
        }
    }

    private void AddStroke(Recording recording, Layer layer, float start, uint seed, float volume = 0, float note = 1)
    {
        float held = layer.Length ?? MathF.Max(0, sound.Length - start - layer.Release);
        LayerVoice voice = new(layer, note, held, seed);
        using NativeArray<float> samples = new(Math.Min(voice.Length, recording.Length));
        voice.Fill(samples.Values);
        recording.Add(samples.Values, (int)(start * SoundMixer.SampleRate), Decibels.ToGain(volume), pan: 0, sound.Loop);
    }
}
