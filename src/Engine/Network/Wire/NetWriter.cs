using System.Buffers;
using System.Buffers.Binary;
using System.Text;

namespace Ironwake.Engine.Network;

/// <summary>Puts values into bytes. Whole numbers take as many bytes as they need, seven bits in each.</summary>
public sealed class NetWriter
{
    internal const int BitsInAByte = 7;
    internal const byte MoreFollows = 1 << BitsInAByte;

    private readonly ArrayBufferWriter<byte> _bytes = new();

    public ReadOnlySpan<byte> Written => _bytes.WrittenSpan;

    public int Length => _bytes.WrittenCount;

    public void Clear() => _bytes.ResetWrittenCount();

    public void Write<T>(T value) => NetCodec<T>.Instance.Write(this, value);

    public void WriteByte(byte value) => Take(1)[0] = value;

    public void WriteBool(bool value) => WriteByte(value ? (byte)1 : (byte)0);

    public void WriteUnsigned(ulong value)
    {
        for (; value >= MoreFollows; value >>= BitsInAByte)
            WriteByte((byte)(value | MoreFollows));
        WriteByte((byte)value);
    }

    public void WriteCount(int count) => WriteUnsigned((ulong)count);

    /// <summary>The sign goes into the lowest bit, so that small negative numbers are short too.</summary>
    public void WriteSigned(long value) => WriteUnsigned((ulong)(value << 1 ^ (value < 0 ? -1 : 0)));

    /// <summary>What is no finite number is sent as 0: the peer would take it for an attack.</summary>
    public void WriteFloat(float value) => BinaryPrimitives.WriteSingleLittleEndian(Take(sizeof(float)), float.IsFinite(value) ? value : 0);

    public void WriteText(string text)
    {
        int length = Encoding.UTF8.GetByteCount(text);
        WriteCount(length);
        Encoding.UTF8.GetBytes(text, Take(length));
    }

    /// <summary>The bytes, after their number.</summary>
    public void WriteBytes(ReadOnlySpan<byte> bytes)
    {
        WriteCount(bytes.Length);
        _bytes.Write(bytes);
    }

    private Span<byte> Take(int length)
    {
        Span<byte> room = _bytes.GetSpan(length)[..length];
        _bytes.Advance(length);
        return room;
    }
}
