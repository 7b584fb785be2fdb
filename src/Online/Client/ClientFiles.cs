using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Ironwake.Engine;
using Ironwake.Engine.Storage;
using Ironwake.Online.Protocol;

namespace Ironwake.Online.Client;

/// <summary>What the game keeps on disk about one server.</summary>
internal sealed class ClientFiles(PersistentFolder folder, ServerAddress server)
{
    private const int NameLengthInBytes = 8;

    private string ConfigurationPath => GetPath("configuration", "", "json");

    /// <summary>The profile's account on this server. A new one is made at first use, for the user's eyes only.</summary>
    public byte[] GetSecret(string profile)
    {
        string path = GetPath("account", profile, "key");
        if (File.Exists(path) && File.ReadAllBytes(path) is { Length: SignInRequest.SecretLength } known)
            return known;

        byte[] secret = RandomNumberGenerator.GetBytes(SignInRequest.SecretLength);
        SafeFile.Write(path, secret, isPrivate: true);
        return secret;
    }

    public Dictionary<string, string>? ReadConfiguration()
    {
        try
        {
            return File.Exists(ConfigurationPath) ? WireFormat.Read<Dictionary<string, string>>(File.ReadAllBytes(ConfigurationPath)) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"[RemoteConfig] The values of the last fetch can't be read: {exception.Message}");
            return null;
        }
    }

    public void WriteConfiguration(Dictionary<string, string> values)
    {
        try
        {
            File.WriteAllBytes(ConfigurationPath, WireFormat.Write(values));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"[RemoteConfig] The fetched values can't be kept: {exception.Message}");
        }
    }

    /// <remarks>Hashed, so that no server's or profile's name can lead to another file.</remarks>
    private string GetPath(string kind, string profile, string ending)
    {
        byte[] name = SHA256.HashData(Encoding.UTF8.GetBytes($"{server.Uri}\n{profile}"));
        return folder.PathOf($"{kind}-{Convert.ToHexStringLower(name, 0, NameLengthInBytes)}.{ending}");
    }
}
