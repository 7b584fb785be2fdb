using System.Buffers.Binary;

namespace Ironwake.PvP.Players;

/// <summary>Between a GUID and its two halves, each read little-endian from the GUID's usual bytes.</summary>
public static class NetworkGuidExtensions
{
    public static NetworkGuid ToNetworkGuid(this Guid id)
    {
        ReadOnlySpan<byte> bytes = id.ToByteArray();
        return new NetworkGuid(BinaryPrimitives.ReadUInt64LittleEndian(bytes), BinaryPrimitives.ReadUInt64LittleEndian(bytes[sizeof(ulong)..]));
    }

    public static Guid ToGuid(this NetworkGuid id)
    {
        Span<byte> bytes = stackalloc byte[2 * sizeof(ulong)];
        BinaryPrimitives.WriteUInt64LittleEndian(bytes, id.FirstHalf);
        BinaryPrimitives.WriteUInt64LittleEndian(bytes[sizeof(ulong)..], id.SecondHalf);
        return new Guid(bytes);
    }
}
