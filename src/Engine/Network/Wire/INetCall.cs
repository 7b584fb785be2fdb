namespace Ironwake.Engine.Network;

/// <summary>A call whose arguments only it knows.</summary>
internal interface INetCall
{
    void Receive(NetReader record, ulong sender);
}
