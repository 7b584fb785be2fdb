using System.Globalization;
using Ironwake.Engine;
using Ironwake.Engine.Storage;
using Ironwake.Integrations.Discord;

namespace Ironwake.PvP.ApplicationLifecycle;

/// <summary>Which of this machine's accounts this copy of the game plays, and which there are.</summary>
public sealed class ProfileManager
{
    private const char Separator = ',';

    /// <summary>Empty for the usual one. The command line's, unless it is set.</summary>
    public string Profile { get => field ??= CommandLineBootstrap.AuthProfile ?? ""; set; }

    public IReadOnlyList<string> AvailableProfiles => Profiles;

    private List<string> Profiles => field ??= [.. ClientPrefs.GetAvailableProfiles().Split(Separator, StringSplitOptions.RemoveEmptyEntries)];

    public void CreateProfile(string name)
    {
        Profiles.Add(name);
        Save();
    }

    public void DeleteProfile(string name)
    {
        Profiles.Remove(name);
        Save();
    }

    private void Save() => ClientPrefs.SetAvailableProfiles(string.Concat(Profiles.Select(name => name + Separator)));
}

/// <summary>What the online session keeps in the preferences.</summary>
public static class ClientPrefs
{
    private const string MasterVolumeKey = "MasterVolume";
    private const string MusicVolumeKey = "MusicVolume";
    private const string ClientGUIDKey = "client_guid";
    private const string AvailableProfilesKey = "AvailableProfiles";
    private const float DefaultMasterVolume = 0.5f;
    private const float DefaultMusicVolume = 0.8f;

    private static Preferences Store => GameHost.Current.Preferences;

    public static float GetMasterVolume() => GetFloat(MasterVolumeKey, DefaultMasterVolume);

    public static void SetMasterVolume(float volume) => SetFloat(MasterVolumeKey, volume);

    public static float GetMusicVolume() => GetFloat(MusicVolumeKey, DefaultMusicVolume);

    public static void SetMusicVolume(float volume) => SetFloat(MusicVolumeKey, volume);

    /// <summary>Names this device where nobody is signed in. It is made when it is first asked for.</summary>
    public static string GetGuid()
    {
        if (!Store.Has(ClientGUIDKey))
            Store.Set(ClientGUIDKey, Guid.NewGuid().ToString());
        return Store.GetText(ClientGUIDKey);
    }

    public static string GetAvailableProfiles() => Store.GetText(AvailableProfilesKey);

    public static void SetAvailableProfiles(string profiles) => Store.Set(AvailableProfilesKey, profiles);

    private static float GetFloat(string key, float fallback) =>
        float.TryParse(Store.GetText(key), CultureInfo.InvariantCulture, out float value) ? value : fallback;

    private static void SetFloat(string key, float value) => Store.Set(key, value.ToString(CultureInfo.InvariantCulture));
}
