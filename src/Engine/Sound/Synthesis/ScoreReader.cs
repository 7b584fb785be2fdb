using System.Globalization;

namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>A note to be played; times are in beats from the start.</summary>
internal readonly record struct Note(int Pitch, float Start, float Length, float Volume, float Pan);

/// <summary>Lays the patterns of a part over the chords of its score.</summary>
internal sealed class ScoreReader
{
    private const float Accent = 4;

    private readonly List<(string Section, int BarInSection, Chord Chord)> _bars = [];
    private readonly int _beats;

    public ScoreReader(Score score)
    {
        _beats = score.Beats;
        if (score.Order.Length == 0)
        {
            int longest = score.Parts.Max(part => part.Notes.Count(letter => letter == '|') + 1);
            for (int bar = 0; bar < longest; bar++)
                _bars.Add(("", bar, Chord.Parse("C")));
        }

        foreach (string section in Words(score.Order))
        {
            if (!score.Sections.TryGetValue(section, out string? chords))
                throw new FormatException($"order: there is no section \"{section}\".");
            int bar = 0;
            foreach (string chord in Words(chords))
                _bars.Add((section, bar++, Chord.Parse(chord)));
        }

    }

    public int BeatCount => _bars.Count * _beats;

    public IReadOnlyList<Note> Read(Part part)
    {
        string[][] pattern = [.. part.Notes.Split('|').Select(Words)];
        string[]? sections = part.In is null ? null : Words(part.In);
        if (sections?.FirstOrDefault(section => _bars.TrueForAll(bar => bar.Section != section)) is { } unknown)
            throw new FormatException($"the section \"{unknown}\" is never played.");

        int around = Pitch.Parse(part.Around);
        List<Note> notes = [];
        int held = 0;
        int[]? last = null;

        for (int bar = 0; bar < _bars.Count; bar++)
        {
            (string section, int barInSection, Chord chord) = _bars[bar];
            if (sections is not null && !sections.Contains(section))
            {
                held = 0;
                continue;
            }

            string[] steps = pattern[barInSection % pattern.Length];
            float length = _beats / (float)steps.Length;
            for (int step = 0; step < steps.Length; step++)
            {
                if (steps[step] == "-")
                {
                    for (int i = notes.Count - held; i < notes.Count; i++)
                        notes[i] = notes[i] with { Length = notes[i].Length + length };
                    continue;
                }

                held = 0;
                if (steps[step] == ".")
                    continue;

                float volume = part.Volume + steps[step][^1] switch { '!' => Accent, '?' => -Accent, _ => 0 };
                int[] pitches = ReadPitches(steps[step].TrimEnd('!', '?'), chord, around, ref last);
                held = pitches.Length;
                for (int i = 0; i < pitches.Length; i++)
                {
                    float side = pitches.Length == 1 ? 0 : 2f * i / (pitches.Length - 1) - 1;
                    float pan = Math.Clamp(part.Pan + side * part.Width, -1, 1);
                    notes.Add(new Note(pitches[i], bar * _beats + step * length, length, volume, pan));
                }
            }
        }

        return notes;
    }

    private static int[] ReadPitches(string step, Chord chord, int around, ref int[]? last)
    {
        if (step == "*")
            return last = chord.Lay(last, around);
        if (int.TryParse(step, NumberStyles.None, CultureInfo.InvariantCulture, out int number) && number is > 0 and < 20)
            return [chord.NoteAt(number, around)];
        return [Pitch.Parse(step)];
    }

    private static string[] Words(string text) =>
        text.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}
