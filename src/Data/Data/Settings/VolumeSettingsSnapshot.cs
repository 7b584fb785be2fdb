namespace Ironwake.Data.Settings;

/// <summary>Volumes that the player tries out before saving them.</summary>
public sealed record VolumeSettingsSnapshot(
    float MasterVolume,
    float MusicVolume,
    float EffectVolume,
    float AlertVolume,
    float InterfaceVolume,
    float AmbientVolume);
