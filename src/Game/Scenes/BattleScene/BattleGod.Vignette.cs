using Ironwake.Engine;
using Ironwake.Engine.Animation;

namespace Ironwake.Scenes.BattleScene;

// The cover that hides the battle while it loads, opens when it begins and closes when it is over.
public abstract partial class BattleGod
{
    /// <summary>How long the cover takes to open, in seconds.</summary>
    public const float COUNTDOWN_DURATION = 1;

    private const float INTRO_VIGNETTE_SLOW_SPEED = 0.01f;
    private const float INTRO_VIGNETTE_OUTRO_LEAD_TIME = 2;

    /// <summary>Its one state opens the cover.</summary>
    public required Animator Vignette { get; init; }

    private void StartIntroVignetteSlow() => PlayVignette(from: 0, INTRO_VIGNETTE_SLOW_SPEED);

    /// <summary>By real time: the Gauntlet may stop the battle in its first frame, to offer crates.</summary>
    private void ResumeIntroVignetteFullSpeed()
    {
        Vignette.IsUnscaled = true;
        Vignette.Speed = 1;
        DisableVignetteAfterDelay(COUNTDOWN_DURATION, TimeBase.Real);
    }

    /// <summary>Closes the cover for a moment, for a script or a test scene: the battle goes on behind it.</summary>
    public void PlayOutroVignetteReverse()
    {
        PlayVignette(from: 1, speed: -1);
        DisableVignetteAfterDelay(INTRO_VIGNETTE_OUTRO_LEAD_TIME);
    }

    public void PlaySceneClosingVignette()
    {
        Vignette.IsUnscaled = true;
        PlayVignette(from: 1, speed: -1);
    }

    private void DisableVignetteAfterDelay(float delayInS, TimeBase timeBase = TimeBase.Game) =>
        CallAfter(delayInS, () => Vignette.SceneObject.IsActive = false, timeBase);

    private void PlayVignette(float from, float speed)
    {
        Vignette.SceneObject.IsActive = true;
        Vignette.Speed = speed;
        Vignette.Play(Vignette.State!, normalisedTime: from);
    }
}
