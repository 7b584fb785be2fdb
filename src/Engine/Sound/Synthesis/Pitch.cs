using System.Globalization;

namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>Notes as numbers of semitones; 69 is the A at 440 hertz.</summary>
internal static class Pitch
{
    public const int Octave = 12;

    public static float Frequency(int note) => 440 * MathF.Pow(2, (note - 69) / 12f);

    /// <summary>Reads a name like "F#3" or "Bb4".</summary>
    public static int Parse(string name)
    {
        int letters = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        if (name.Length == 0 || name[0] is < 'A' or > 'G'
            || !int.TryParse(name.AsSpan(letters), NumberStyles.None, CultureInfo.InvariantCulture, out int octave))
        {
            throw new FormatException($"\"{name}\" is no note.");
        }

        return (octave + 1) * Octave + ParseClass(name[..letters]);
    }

    /// <summary>Reads a name without octave, as a number from 0, which is C.</summary>
    public static int ParseClass(string name)
    {
        int note = name[0] switch
        {
            'C' => 0,
            'D' => 2,
            'E' => 4,
            'F' => 5,
            'G' => 7,
            'A' => 9,
            'B' => 11,
            _ => throw new FormatException($"\"{name}\" is no note."),
        };
        int shift = name.Length == 1 ? 0 : name[1] == '#' ? 1 : -1;
        return (note + shift + Octave) % Octave;
    }
}
