namespace Ironwake.Engine.Network;

/// <summary>A value with a form of its own on the wire. Plain records and tuples need none.</summary>
public interface INetValue<TSelf> where TSelf : INetValue<TSelf>
{
    /// <exception cref="NetProtocolException">The bytes are no such value.</exception>
    static abstract TSelf Read(NetReader reader);

    void Write(NetWriter writer);
}
