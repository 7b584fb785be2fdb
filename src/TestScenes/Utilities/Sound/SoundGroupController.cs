/*
 * Plays the clips of a ring, of which one is current and named on a label. Initialise must come
 * before the other calls, as it supplies the shared player and fills in the texts. Both toggles
 * run the same endless routine, PlayInTurn, and differ in whether it moves on after each clip.
 * StopSequences clears both routines before either starts, so at most one runs at a time.
 */
using Ironwake.Engine.Interface;
using Ironwake.Engine.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Scenes.Test.Utilities.Sound;

/// <summary>Plays a group of sounds: one once, one again and again, or all in turn.</summary>
internal sealed class SoundGroupController(IReadOnlyList<SoundClip> sounds) : SceneComponent
{
    public const string LoopCaption = "Play loop";
    public const string AllCaption = "Play all";

    private const string StopCaption = "Stop";
    private const float PauseInS = 0.5f;

    private readonly CircularList<SoundClip> _sounds = new(sounds);
    private SingleSoundPlayer _singleSoundPlayer = null!;
    private Routine? _repeating;
    private Routine? _playingAll;

    /// <summary>Where in the world the sounds are played; by the shared player if left out.</summary>
    public SceneObject? PlayLocation { get; init; }

    public required Label TitleText { get; init; }

    public required Label NameText { get; init; }

    public required Label LocationText { get; init; }

    public required Label ForeverButtonText { get; init; }

    public required Label PlayAllButtonText { get; init; }

    public void Initialise(SingleSoundPlayer singleSoundPlayer)
    {
        _singleSoundPlayer = singleSoundPlayer;
        _sounds.Index = 0;
        TitleText.Text = SceneObject.Name;
        LocationText.Text = PlayLocation is null ? "(not spatial)" : $"Location: {PlayLocation.Name}";
        ShowCurrentSound();
    }

    public void PlayOnce()
    {
        if (PlayLocation is null)
            _singleSoundPlayer.PlaySound(new AudioClipWrapper(_sounds.Current()));
        else
            SoundPlayer.PlaySound(_sounds.Current(), PlayLocation.Transform.Position2D);
    }

    public void InfinitePlayToggle()
    {
        // This is read before StopSequences clears the field. A press while this loop runs only
        // stops it; a press while all sounds play in turn ends that and starts the loop.
        bool wasRunning = _repeating is not null;
        StopSequences();
        if (wasRunning)
            return;

        ForeverButtonText.Text = StopCaption;
        _repeating = StartRoutine(PlayInTurn(between: null));
    }

    public void PlayAllToggle()
    {
        bool wasRunning = _playingAll is not null;
        StopSequences();
        if (wasRunning)
            return;

        PlayAllButtonText.Text = StopCaption;
        // NextSound runs after each pause and the ring starts over at its end, so this too goes on
        // until it is stopped.
        _playingAll = StartRoutine(PlayInTurn(between: NextSound));
    }

    public void NextSound()
    {
        _sounds.Next();
        ShowCurrentSound();
    }

    /// <summary>
    /// The index counts from zero, so the first of five sounds is shown as (1/5).
    /// </summary>
    private void ShowCurrentSound() =>
        NameText.Text = $"{Path.GetFileName(_sounds.Current().Name)} ({_sounds.Index + 1}/{_sounds.Items.Count})";

    /// <summary>The sound that is playing comes to its end.</summary>
    private void StopSequences()
    {
        _repeating?.Stop();
        _playingAll?.Stop();
        (_repeating, _playingAll) = (null, null);
        (ForeverButtonText.Text, PlayAllButtonText.Text) = (LoopCaption, AllCaption);
    }

    private IEnumerator<Wait> PlayInTurn(Action? between)
    {
        while (true)
        {
            PlayOnce();
            // The length is read when the wait begins, so a clip of 1.5 seconds is followed after
            // 2 seconds even if NextSound is called meanwhile. A loop then goes on with the newly
            // chosen clip.
            yield return Wait.RealSeconds(_sounds.Current().Length + PauseInS);
            between?.Invoke();
        }
    }
}
