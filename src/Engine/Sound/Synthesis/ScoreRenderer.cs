namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>Plays a score on its instruments.</summary>
internal sealed class ScoreRenderer : IRenderer
{
    private readonly Score _score;
    private readonly (Part Part, Instrument Instrument, IReadOnlyList<Note> Notes)[] _parts;
    private readonly float _beat;
    private readonly uint _seed;

    /// <param name="instruments">Gives an instrument by name.</param>
    public ScoreRenderer(string name, Score score, Func<string, Instrument> instruments)
    {
        _score = score;
        _beat = 60 / score.Tempo;
        _seed = Randomness.Hash(name) + (uint)score.Seed;

        ScoreReader reader = new(score);
        FrameCount = (int)MathF.Round((score.Length ?? reader.BeatCount * _beat) * SoundMixer.SampleRate);
        _parts = new (Part, Instrument, IReadOnlyList<Note>)[score.Parts.Length];
        for (int i = 0; i < _parts.Length; i++)
        {
            Part part = score.Parts[i];
            try
            {
                _parts[i] = (part, instruments(part.Instrument), reader.Read(part));
            }
            catch (FormatException exception)
            {
                throw new FormatException($"parts[{i}]: {exception.Message}");
            }
        }
    }

    public int FrameCount { get; }

    public int Channels => 2;

    public short[] Render()
    {
        using Recording recording = new(FrameCount);
        for (int i = 0; i < _parts.Length; i++)
            Play(recording, _parts[i].Notes, _parts[i].Instrument, Randomness.Mix(_seed + (uint)i));

        Mastering.Finish(recording, _score, isMono: false);
        return recording.ToSamples(Channels);
    }

    private void Play(Recording recording, IReadOnlyList<Note> notes, Instrument instrument, uint seed)
    {
        // A note that comes back in the same length is made only once.
        foreach (IGrouping<(int, float), Note> same in notes.GroupBy(note => (note.Pitch, note.Length)))
        {
            (int pitch, float length) = same.Key;
            foreach (Layer layer in instrument.Layers)
            {
                LayerVoice voice = new(layer, Pitch.Frequency(pitch), length * _beat, seed + (uint)pitch);
                using NativeArray<float> samples = new(voice.Length);
                voice.Fill(samples.Values);
                foreach (Note note in same)
                {
                    int start = (int)((note.Start * _beat + layer.At) * SoundMixer.SampleRate);
                    float pan = Math.Clamp(note.Pan + layer.Pan, -1, 1);
                    recording.Add(samples.Values, start, Decibels.ToGain(note.Volume + instrument.Volume), pan, _score.Loop);
                }
            }
        }
    }
}
