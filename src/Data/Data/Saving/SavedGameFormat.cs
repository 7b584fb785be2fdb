using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Ironwake.Data.Models;

namespace Ironwake.Data.Saving;

/// <summary>
/// The saved game as bytes: a line with a checksum, then the game as JSON. The checksum finds damage that would
/// otherwise pass for other numbers.
/// </summary>
internal static class SavedGameFormat
{
    private const string Title = "Ironwake saved game ";
    private const int ChecksumLength = 8;

    private static readonly JsonSerializerOptions Format = new()
    {
        TypeInfoResolver = new SavedFields(),
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    public static byte[] Write(GameModel game) => Seal(JsonSerializer.SerializeToUtf8Bytes(game, Format));

    /// <summary>Reads a saved game, or throws an exception that says what is wrong with it.</summary>
    public static GameModel Read(ReadOnlySpan<byte> file)
    {
        int end = file.IndexOf((byte)'\n');
        if (end != Title.Length + ChecksumLength || !file.StartsWith(Encoding.ASCII.GetBytes(Title)))
            throw new InvalidDataException("It is no saved game.");

        ReadOnlySpan<byte> content = file[(end + 1)..];
        if (!uint.TryParse(file[Title.Length..end], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint sum)
            || sum != ComputeChecksum(content))
        {
            throw new InvalidDataException("It is damaged: the checksum doesn't fit.");
        }

        return JsonSerializer.Deserialize<GameModel>(content, Format) ?? throw new InvalidDataException("It is empty.");
    }

    /// <summary>Puts the line with the checksum before the game.</summary>
    internal static byte[] Seal(ReadOnlySpan<byte> content) =>
        [.. Encoding.ASCII.GetBytes($"{Title}{ComputeChecksum(content):x8}\n"), .. content];

    private static uint ComputeChecksum(ReadOnlySpan<byte> content)
    {
        uint sum = 0;
        foreach (byte part in content)
            sum = BitOperations.Crc32C(sum, part);
        return sum;
    }
}
