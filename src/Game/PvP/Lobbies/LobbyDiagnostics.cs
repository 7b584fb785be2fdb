using System.Runtime.InteropServices;
using Ironwake.Data;
using Ironwake.Online;
using Ironwake.Utils.Debugging;
using Ironwake.Utils.Orbis;

namespace Ironwake.PvP.Lobbies;

/// <summary>Records of what happened to a lobby, for the logs that a player can pass on, and the facts that they name.</summary>
public static class LobbyDiagnostics
{
    public const string AppId = "ironwake";
    public const string AppVersion = SaveVersioning.ApplicationVersion;

    public static string PlatformName => RuntimeInformation.RuntimeIdentifier;

    public static string? PlayerId => OnlineServices.Current.SignIn.PlayerId;

    public static string CloudProjectId => OnlineServices.Current.ProjectId;

    public static string ServicesStateName => OnlineServices.Current.State.ToString();

    public static string Env => OrbisEnvironmentSnapshot.GetCurrentEnvironmentSafe();

    public static string EnvId => OrbisEnvironmentSnapshot.GetCurrentEnvironmentIdSafe();

    public static string EnvInfo => OrbisEnvironmentSnapshot.GetEnvironmentInfoSummarySafe();

    public static string TokenInfo => OrbisEnvironmentSnapshot.GetTokenInfoSummarySafe();

    public static string LobbyConfig => OrbisEnvironmentSnapshot.GetLobbyConfigSummarySafe();

    /// <summary>With which several log lines begin.</summary>
    public static string EnvironmentText => $"env='{Env}', envId='{EnvId}', envInfo='{EnvInfo}'";

    /// <param name="data">An object whose members are written as JSON.</param>
    public static void Record(string hypothesisId, string location, string message, object data)
    {
        CursorDebugLog.Log(hypothesisId, location, message, data);
        DeviceDebugLog.Log(hypothesisId, location, message, data);
    }
}
