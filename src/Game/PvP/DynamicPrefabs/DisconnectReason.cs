namespace Ironwake.PvP.DynamicPrefabs;

/// <summary>Why a device was refused over its templates.</summary>
public enum DisconnectReason
{
    Undefined = 0,
    ClientNeedsToPreload = 1,
}
