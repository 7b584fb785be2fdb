using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Sound;
using Ironwake.UI;
using Ironwake.UI.Sound;

namespace Ironwake.Scenes;

/// <summary>Lets a cutscene run faster, with the sounds below its object pitched up. Holding its button down does that.</summary>
public sealed class CutscenePlaybackController : SceneComponent
{
    private const float SlowestSpeed = 0.01f;
    private const float FastestSpeed = 20;
    private const float MaxAudioPitch = 4;
    private const float ButtonSpeed = 4;

    private (SoundSource Source, float BasePitch)[] _audioSources = [];

    public required Animator Animator { get; init; }

    public required CanvasGroupButton FastForwardButton { get; init; }

    public float UsualSpeed { get; init; } = 1;

    public bool SyncAudioPitch { get; init; } = true;

    public void SetSpeed(float speed)
    {
        Animator.Speed = Math.Clamp(speed, SlowestSpeed, FastestSpeed);
        if (!SyncAudioPitch)
            return;

        foreach ((SoundSource source, float basePitch) in _audioSources.Where(sound => sound.Source.Exists()))
            source.Pitch = Math.Min(MaxAudioPitch, Animator.Speed) * basePitch;
    }

    public void FastForward(float speed) => SetSpeed(speed);

    public void NormalSpeed() => SetSpeed(UsualSpeed);

    protected override void OnCreated()
    {
        _audioSources = [.. SceneObject.GetComponentsInChildren<SoundSource>(includeInactive: true).Select(source => (source, source.Pitch))];
        NormalSpeed();
    }

    protected override void OnFirstFrame()
    {
        FastForwardButton.Initialise(InterfaceSounds.Of(this));
        FastForwardButton.PointerDown += (_, _) => FastForward(ButtonSpeed);
        FastForwardButton.PointerUp += (_, _) => NormalSpeed();
    }
}
