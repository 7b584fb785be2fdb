namespace Ironwake.UI.Sound.AudioSources;

/// <summary>The kinds of sound that have a volume of their own in the settings.</summary>
public enum VolumeChannel
{
    Effects = -1,
    Alerts = 0,
    Interface = 1,
    Ambient = 2,
    Music = 3,
}
