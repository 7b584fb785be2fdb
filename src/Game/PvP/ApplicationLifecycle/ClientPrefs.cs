using System.Globalization;
using Ironwake.Engine;
using Ironwake.Engine.Storage;

namespace Ironwake.PvP.ApplicationLifecycle;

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
