namespace Ironwake.Engine.Network;

/// <summary>How the values of one type cross the wire.</summary>
internal sealed record NetCodec<T>(Action<NetWriter, T> Write, Func<NetReader, T> Read)
{
    public static NetCodec<T> Instance => field ??= (NetCodec<T>)NetCodecs.For(typeof(T));
}
