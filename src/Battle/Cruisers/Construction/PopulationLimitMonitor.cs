using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.Properties;

namespace Ironwake.Cruisers.Construction;

/// <summary>
/// Knows whether a cruiser has as many units as it may. It counts again whenever a unit is ready or lost; one that has only
/// been started counts from then on.
/// </summary>
public sealed class PopulationLimitMonitor
{
    private readonly ICruiserUnitMonitor _unitMonitor;
    private readonly SettableBroadcastingProperty<bool> _isPopulationLimitReached = new(false);

    public PopulationLimitMonitor(ICruiserUnitMonitor unitMonitor)
    {
        _unitMonitor = unitMonitor;
        IsPopulationLimitReached = new BroadcastingProperty<bool>(_isPopulationLimitReached);
        _unitMonitor.UnitCompleted += (_, _) => CountUnits();
        _unitMonitor.UnitDestroyed += (_, _) => CountUnits();
    }

    public IBroadcastingProperty<bool> IsPopulationLimitReached { get; }

    private void CountUnits() =>
        _isPopulationLimitReached.Value = _unitMonitor.AliveUnits.Count >= Constants.POPULATION_LIMIT;
}

/// <summary>Tells the player that no more units can be built, and shows it for as long as that is so.</summary>
public sealed class PopulationLimitAnnouncer
{
    private readonly IBroadcastingProperty<bool> _isLimitReached;
    private readonly IPrioritisedSoundPlayer _soundPlayer;
    private readonly IDebouncer _debouncer;
    private readonly IStageObject _popLimitReachedFeedback;

    public PopulationLimitAnnouncer(
        PopulationLimitMonitor populationLimitMonitor,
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
        _popLimitReachedFeedback.IsVisible = _isLimitReached.Value;
    }
}
