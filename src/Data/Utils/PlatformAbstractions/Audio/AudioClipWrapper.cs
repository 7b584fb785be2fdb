using Ironwake.Engine.Assets;
using Ironwake.Engine.Sound;

namespace Ironwake.Utils.PlatformAbstractions.Audio;

/// <summary>A clip together with the load that it came from, so that it can be released.</summary>
public sealed class AudioClipWrapper(SoundClip audioClip, AssetHandle<SoundClip>? handle = null)
{
    public SoundClip AudioClip { get; } = audioClip;

    /// <summary>None for a clip that belongs to a template.</summary>
    public AssetHandle<SoundClip>? Handle { get; } = handle;

    /// <summary>In seconds.</summary>
    public float Length => AudioClip.Length;
}
