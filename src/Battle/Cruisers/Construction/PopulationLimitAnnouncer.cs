/*
 * Reacts to changes of the population limit property: when it turns true a sound is requested
 * through the debouncer, and the feedback object is shown or hidden to match the value. The value
 * at construction is not acted on; the first change is what sets the feedback.
 */
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.Properties;

namespace Ironwake.Cruisers.Construction;

/// <summary>Tells the player that no more units can be built, and shows it for as long as that is so.</summary>
public sealed class PopulationLimitAnnouncer
{
    private readonly IBroadcastingProperty<bool> _isLimitReached;
    private readonly IPrioritisedSoundPlayer _soundPlayer;
    private readonly IDebouncer _debouncer;
    private readonly IStageObject _popLimitReachedFeedback;

    public PopulationLimitAnnouncer(
        IPopulationLimitMonitor populationLimitMonitor,
        IPrioritisedSoundPlayer soundPlayer,
        IDebouncer debouncer,
        IStageObject popLimitReachedFeedback)
    {
        _isLimitReached = populationLimitMonitor.IsPopulationLimitReached;
        _soundPlayer = soundPlayer;
        _debouncer = debouncer;
        _popLimitReachedFeedback = popLimitReachedFeedback;
        _isLimitReached.ValueChanged += OnLimitReachedChanged;
    }

    private void OnLimitReachedChanged(object? sender, EventArgs e)
    {
        if (_isLimitReached.Value)
            _debouncer.Debounce(() => _soundPlayer.PlaySound(PrioritisedSoundKeys.Events.PopulationLimitReached));
        // Set outside the debouncer, so the display follows each change even when the sound is
        // held back.
        _popLimitReachedFeedback.IsVisible = _isLimitReached.Value;
    }
}
