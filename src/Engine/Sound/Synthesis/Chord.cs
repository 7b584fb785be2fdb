namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>A chord by name, and the ways to lay its notes.</summary>
internal sealed class Chord
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["5"] = [0, 7],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["add9"] = [0, 2, 4, 7],
        ["madd9"] = [0, 2, 3, 7],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["dim"] = [0, 3, 6],
        ["dim7"] = [0, 3, 6, 9],
        ["m7b5"] = [0, 3, 6, 10],
    };

    // What two neighbouring voices a semitone apart cost, in semitones of movement.
    private const int Rub = 8;

    private readonly int[] _classes;
    private readonly int _bass;

    private Chord(int[] classes, int bass)
    {
        _classes = classes;
        _bass = bass;
    }

    /// <summary>Reads a name like "Bbmaj7" or "C/E".</summary>
    public static Chord Parse(string name)
    {
        string[] halves = name.Split('/');
        string upper = halves[0];
        int letters = upper.Length > 1 && upper[1] is '#' or 'b' ? 2 : 1;
        if (halves.Any(half => half.Length == 0) || upper[0] is < 'A' or > 'G' || halves.Length > 2 || !Kinds.TryGetValue(upper[letters..], out int[]? steps))
            throw new FormatException($"\"{name}\" is no chord.");

        int root = Pitch.ParseClass(upper[..letters]);
        int[] classes = [.. steps.Select(step => (root + step) % Pitch.Octave)];
        return new Chord(classes, halves.Length == 2 ? Pitch.ParseClass(halves[1]) : root);
    }

    /// <summary>
    /// The n-th note from below, from 1 on. The first is the bass note nearest to a given one. A note a semitone above
    /// the last is left out: played one after the other, they would rub.
    /// </summary>
    public int NoteAt(int number, int around)
    {
        int bass = Nearest(_bass, around);
        if (number == 1)
            return bass;

        int last = bass;
        for (int found = 1; found < number; found++)
        {
            last += 2;
            while (!_classes.Contains(last % Pitch.Octave))
                last++;
        }

        return last;
    }

    /// <summary>
    /// All notes of the chord, laid so that each voice moves as little as it can from where the last chord left it.
    /// </summary>
    public int[] Lay(int[]? last, int around)
    {
        int[] best = [];
        int least = int.MaxValue;
        for (int start = around - Pitch.Octave; start <= around + Pitch.Octave / 2; start++)
        {
            int turn = Array.IndexOf(_classes, start % Pitch.Octave);
            if (turn < 0)
                continue;

            int[] notes = Stack(start, turn);
            int effort = Effort(notes, last, around);
            if (effort >= least)
                continue;
            least = effort;
            best = notes;
        }

        return best;
    }

    private static int Nearest(int noteClass, int around)
    {
        int above = ((noteClass - around) % Pitch.Octave + Pitch.Octave) % Pitch.Octave;
        return above > Pitch.Octave / 2 ? around + above - Pitch.Octave : around + above;
    }

    private static int Effort(int[] notes, int[]? last, int around)
    {
        // Staying near the middle counts a little, so that the voices don't wander off over the minutes.
        int effort = (int)Math.Abs(notes.Average() - around);
        for (int i = 1; i < notes.Length; i++)
            effort += notes[i] - notes[i - 1] == 1 ? Rub : 0;
        if (last is null)
            return effort;
        foreach (int note in notes)
            effort += 2 * last.Min(before => Math.Abs(before - note));
        return effort;
    }

    private int[] Stack(int start, int turn)
    {
        int[] notes = new int[_classes.Length];
        notes[0] = start;
        for (int i = 1; i < notes.Length; i++)
        {
            int noteClass = _classes[(turn + i) % _classes.Length];
            int step = ((noteClass - notes[i - 1]) % Pitch.Octave + Pitch.Octave) % Pitch.Octave;
            notes[i] = notes[i - 1] + step;
        }

        return notes;
    }
}
