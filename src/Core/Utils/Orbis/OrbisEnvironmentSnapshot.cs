using System.Buffers.Text;
using System.Text.Json;
using Ironwake.Online;
using Ironwake.Online.Client;

namespace Ironwake.Utils.Orbis;

/// <summary>Tells log lines which services this game talks to. What can't be found is "unknown"; nothing fails, and no secret is told.</summary>
public static class OrbisEnvironmentSnapshot
{
    private const string Unknown = "unknown";
    private const char Separator = '|';

    private static readonly string[] EnvironmentClaims = ["env_id", "environment_id", "envId", "environmentId"];
    private static readonly string[] ProjectClaims = ["project_id", "projectId"];

    private static string? _cachedEnvironmentName;

    public static void SetEnvironmentName(string? environmentName) => _cachedEnvironmentName = environmentName;

    /// <remarks>Our services know an environment by its name alone.</remarks>
    public static EnvironmentInfo GetEnvironmentInfoSafe() =>
        _cachedEnvironmentName is [_, ..] cached ? new(cached, Id: null, "CachedEnvironmentName")
        : OnlineServices.Current.Environment is [_, ..] current ? new(current, Id: null, nameof(OnlineServices))
        : new(Unknown, Unknown, Unknown);

    public static string GetCurrentEnvironmentSafe() => GetEnvironmentInfoSafe().Name;

    public static string GetCurrentEnvironmentIdSafe() => GetEnvironmentInfoSafe().Id ?? Unknown;

    public static string GetEnvironmentInfoSummarySafe() => Join(GetCurrentEnvironmentSafe(), GetCurrentEnvironmentIdSafe(), GetEnvironmentInfoSafe().Source);

    public static string GetTokenEnvironmentIdSafe() => FindClaim(EnvironmentClaims);

    public static string GetTokenProjectIdSafe() => FindClaim(ProjectClaims);

    public static string GetTokenInfoSummarySafe() => Join(GetTokenEnvironmentIdSafe(), GetTokenProjectIdSafe(), "AccessToken");

    /// <summary>Address, environment header, project header and other headers. Our client sends none but its token.</summary>
    public static string GetLobbyConfigSummarySafe() =>
        OnlineServices.Current is OnlineClient client ? Join(client.Server.Uri.ToString(), Unknown, Unknown, "none") : Unknown;

    private static string Join(params ReadOnlySpan<string?> parts) => string.Join(Separator, parts);

    /// <summary>Only a JSON Web Token has claims that can be read.</summary>
    private static string FindClaim(string[] names)
    {
        if (OnlineServices.Current.SignIn.AccessToken?.Split('.') is not [_, var claims, ..])
            return Unknown;

        try
        {
            Dictionary<string, object?>? values = JsonSerializer.Deserialize<Dictionary<string, object?>>(Base64Url.DecodeFromChars(claims));
            return names.Select(name => values?.GetValueOrDefault(name)).FirstOrDefault(value => value is not null)?.ToString() is [_, ..] found ? found : Unknown;
        }
        catch (Exception exception) when (exception is FormatException or JsonException)
        {
            return Unknown;
        }
    }

    /// <param name="Source">Where it was found.</param>
    public readonly record struct EnvironmentInfo(string Name, string? Id, string Source);
}
