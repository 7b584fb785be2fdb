using Ironwake.Engine.Assets;
using Ironwake.Engine.Sound;

namespace Ironwake.Scenes.Test.Audio;

/// <summary>Loads a long clip and lets go of it, to watch what that does to the memory.</summary>
internal sealed class ReleaseAudioClipTestGod : SceneComponent
{
    private const string AudioClipPath = "Assets/Resources_moved/Sounds/Music/confusion-danger";

    public AssetHandle<SoundClip>? Handle { get; private set; }

    public void LoadClip() => Handle = Load();

    public void ReleaseClip() => Handle?.Release();

    public void LoadAndRelease() => Load().Completed += handle => handle.Release();

    private AssetHandle<SoundClip> Load() => GameHost.Current.Assets.LoadAsync<SoundClip>(AudioClipPath);
}
