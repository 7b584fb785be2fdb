namespace Ironwake.Engine.Network;

/// <summary>Who makes a call, and where it runs.</summary>
internal enum CallRoute
{
    ToHost,
    ToGuests,
    ToAll,
}
