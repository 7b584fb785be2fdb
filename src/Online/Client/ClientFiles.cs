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

    private string ConfigurationPath => GetPath("configuration", $"{server.Uri}", "", "json");

    /// <summary>The profile's account on this server and its like. A new one is made at first use, for the user's eyes only.</summary>
    public byte[] GetSecret(string profile)
    {
        string path = FindAccount(profile);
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

    /// <remarks>Each address once had an account of its own, which its player keeps.</remarks>
    private string FindAccount(string profile)
    {
        string common = GetPath("account", server.Group, profile, "key"), own = GetPath("account", $"{server.Uri}", profile, "key");
        if (File.Exists(own) && !File.Exists(common))
            File.Move(own, common);
        return File.Exists(own) ? own : common;
    }

    /// <remarks>Hashed, so that no server's or profile's name can lead to another file.</remarks>
    private string GetPath(string kind, string group, string profile, string ending)
    {
        byte[] name = SHA256.HashData(Encoding.UTF8.GetBytes($"{group}\n{profile}"));
        return folder.PathOf($"{kind}-{Convert.ToHexStringLower(name, 0, NameLengthInBytes)}.{ending}");
    }
}
