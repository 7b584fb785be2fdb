namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>Plays a score on its instruments, into a clip.</summary>
internal static class ScoreRenderer
{
    /// <param name="instruments">Gives an instrument by name.</param>
    public static SoundClip Render(string name, Score score, Func<string, Instrument> instruments)
    {
        ScoreReader reader = new(score);
        float beat = 60 / score.Tempo;
        float length = reader.BeatCount * beat + (score.Loop ? 0 : score.Tail);
        Recording recording = new((int)MathF.Round(length * SoundMixer.SampleRate));
        uint seed = Randomness.Hash(name) + (uint)score.Seed;

        for (int i = 0; i < score.Parts.Length; i++)
        {
            Part part = score.Parts[i];
            IReadOnlyList<Note> notes;
            try
            {
                notes = reader.Read(part);
            }
            catch (FormatException exception)
            {
                throw new FormatException($"parts[{i}]: {exception.Message}");
            }

            Play(recording, notes, instruments(part.Instrument), beat, score.Loop, Randomness.Mix(seed + (uint)i));
        }

        recording = Mastering.Finish(recording, score, isMono: false);
        return new SoundClip(name, recording.ToStereo(), channels: 2);
    }

    private static void Play(
        Recording recording, IReadOnlyList<Note> notes, Instrument instrument, float beat, bool isLoop, uint seed)
    {
        // A note that comes back in the same length is made only once.
        foreach (IGrouping<(int, float), Note> same in notes.GroupBy(note => (note.Pitch, note.Length)))
        {
            (int pitch, float length) = same.Key;
            foreach (Layer layer in instrument.Layers)
            {
                LayerVoice voice = new(layer, Pitch.Frequency(pitch), length * beat, seed + (uint)pitch);
                float[] samples = new float[voice.Length];
                voice.Fill(samples);
                foreach (Note note in same)
                {
                    int start = (int)((note.Start * beat + layer.At) * SoundMixer.SampleRate);
                    float pan = Math.Clamp(note.Pan + layer.Pan, -1, 1);
                    recording.Add(samples, start, Decibels.ToGain(note.Volume + instrument.Volume), pan, isLoop);
                }
            }
        }
    }
}
