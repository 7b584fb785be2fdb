namespace Ironwake.PvP.ConnectionManagement;

/// <summary>Why a connection came about or didn't. Its name is what travels as the reason of a disconnect.</summary>
public enum ConnectStatus
{
    Undefined = 0,
    Success = 1,
    ServerFull = 2,
    LoggedInAgain = 3,
    UserRequestedDisconnect = 4,
    GenericDisconnect = 5,
    Reconnecting = 6,
    IncompatibleBuildType = 7,
    HostEndedSession = 8,
    StartHostFailed = 9,
    StartClientFailed = 10,
}
