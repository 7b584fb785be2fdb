using System.Buffers.Binary;
using System.Text;
using System.Text.Unicode;

namespace Ironwake.Engine.Network;

/// <summary>
/// Reads what a <see cref="NetWriter"/> wrote, and trusts none of it: whatever can't be true is a
/// <see cref="NetProtocolException"/>.
/// </summary>
public sealed class NetReader(ReadOnlyMemory<byte> bytes = default)
{
    /// <summary>In bytes of UTF-8.</summary>
    public const int LongestText = 1024;

    private const int BitsInANumber = 64;

    private ReadOnlyMemory<byte> _rest = bytes;

    public bool IsAtEnd => _rest.IsEmpty;

    public T Read<T>() => NetCodec<T>.Instance.Read(this);

    public byte ReadByte() => Take(1).Span[0];

    public bool ReadBool() => ReadByte() switch
    {
        0 => false,
        1 => true,
        _ => throw new NetProtocolException("A flag is neither set nor clear."),
    };

    public ulong ReadUnsigned()
    {
        ulong value = 0;
        for (int shift = 0; shift < BitsInANumber; shift += NetWriter.BitsInAByte)
        {
            byte part = ReadByte();
            value |= (ulong)(part & (NetWriter.MoreFollows - 1)) << shift;
            if (part < NetWriter.MoreFollows)
                return value;
        }

        throw new NetProtocolException("A number has no end.");
    }

    public long ReadSigned()
    {
        ulong value = ReadUnsigned();
        return (long)(value >> 1) ^ -(long)(value & 1);
    }

    public int ReadInt() => ReadSigned() is >= int.MinValue and <= int.MaxValue and var value
        ? (int)value
        : throw new NetProtocolException("A number is too big.");

    /// <summary>A number from 0 up to but not including <paramref name="end"/>.</summary>
    public int ReadIndex(int end) =>
        ReadUnsigned() is var index && index < (ulong)end ? (int)index : throw new NetProtocolException($"{index} is not below {end}.");

    /// <summary>How many things follow. Each takes a byte at least, so there can't be more than bytes are left.</summary>
    public int ReadCount() => ReadIndex(_rest.Length);

    public float ReadFloat() => BinaryPrimitives.ReadSingleLittleEndian(Take(sizeof(float)).Span) is var value && float.IsFinite(value)
        ? value
        : throw new NetProtocolException("A number is not finite.");

    public string ReadText(int longest = LongestText)
    {
        ReadOnlySpan<byte> text = ReadBytes().Span;
        if (text.Length > longest || !Utf8.IsValid(text))
            throw new NetProtocolException("A text is too long, or no text.");
        return Encoding.UTF8.GetString(text);
    }

    public ReadOnlyMemory<byte> ReadBytes() => Take(ReadCount());

    internal void Reset(ReadOnlyMemory<byte> bytes) => _rest = bytes;

    internal void ExpectEnd()
    {
        if (!IsAtEnd)
            throw new NetProtocolException($"{_rest.Length} bytes are left over.");
    }

    private ReadOnlyMemory<byte> Take(int length)
    {
        if (length > _rest.Length)
            throw new NetProtocolException("A message ends too early.");

        ReadOnlyMemory<byte> taken = _rest[..length];
        _rest = _rest[length..];
        return taken;
    }
}
