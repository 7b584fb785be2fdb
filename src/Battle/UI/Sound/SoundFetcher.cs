using Ironwake.Engine;
using Ironwake.Engine.Assets;
using Ironwake.Engine.Sound;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.Sound;

/// <summary>Loads sounds by their keys.</summary>
public static class SoundFetcher
{
    private const string SOUND_ROOT_DIR = "Assets/Resources_moved/Sounds/";

    /// <summary>The sound, or nothing if there is none. Whoever gets it releases it.</summary>
    public static async Task<AudioClipWrapper?> GetSoundAsync(SoundKey soundKey)
    {
        if (FindAddress(soundKey) is not { } address)
        {
            Log.Warning($"[SoundFetcher] Sound not found in any directory: {soundKey.Name}");
            return null;
        }

        AssetHandle<SoundClip> handle = await GameHost.Current.Assets.LoadAsync<SoundClip>(address).End;
        if (handle.Result is { } clip)
            return new AudioClipWrapper(clip, handle);

        Log.Error($"Failed to retrieve sound === {address}: {handle.Error?.Message}");
        return null;
    }

    /// <summary>The sound's address in its own folder, or in the first other one that has the name.</summary>
    private static string? FindAddress(SoundKey soundKey)
    {
        if (IsKnown(soundKey.Type, soundKey.Name, out string address))
            return address;

        foreach (SoundType type in Enum.GetValues<SoundType>())
        {
            if (IsKnown(type, soundKey.Name, out address))
                return address;
        }

        return null;
    }

    private static bool IsKnown(SoundType type, string name, out string address)
    {
        address = $"{SOUND_ROOT_DIR}{type}/{name}";
        return GameHost.Current.Assets.Contains(address);
    }
}
