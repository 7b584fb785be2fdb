namespace Ironwake.Engine.Network;

/// <summary>What a <see cref="SessionStore{T}"/> keeps of one player.</summary>
public interface ISessionRecord
{
    bool IsConnected { get; set; }

    ulong ClientID { get; set; }

    /// <summary>Forgets what held for one match only.</summary>
    void Reinitialize();
}
