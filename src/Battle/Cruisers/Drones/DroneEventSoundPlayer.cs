using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;

namespace Ironwake.Cruisers.Drones;

/// <summary>Tells the player of new drones and of idle ones.</summary>
public sealed class DroneEventSoundPlayer : IManagedDisposable
{
    private readonly ICruiserStatus _status;
    private readonly IPrioritisedSoundPlayer _soundPlayer;
    private readonly IDebouncer _idleDronesDebouncer;
    private int _previousNumOfDrones;

    public DroneEventSoundPlayer(ICruiserStatus status, IPrioritisedSoundPlayer soundPlayer, IDebouncer idleDronesDebouncer)
    {
        _status = status;
        _soundPlayer = soundPlayer;
        _idleDronesDebouncer = idleDronesDebouncer;
        _previousNumOfDrones = status.NumOfDrones.Value;
        _status.NumOfDrones.ValueChanged += OnNumOfDronesChanged;
        _status.AreDronesIdle.ValueChanged += OnAreDronesIdleChanged;
    }

    public void DisposeManagedState()
    {
        _status.NumOfDrones.ValueChanged -= OnNumOfDronesChanged;
        _status.AreDronesIdle.ValueChanged -= OnAreDronesIdleChanged;
    }

    private void OnNumOfDronesChanged(object? sender, EventArgs e)
    {
        if (_status.NumOfDrones.Value > _previousNumOfDrones)
            _soundPlayer.PlaySound(PrioritisedSoundKeys.Events.Drones.NewDronesReady);
        _previousNumOfDrones = _status.NumOfDrones.Value;
    }

    private void OnAreDronesIdleChanged(object? sender, EventArgs e)
    {
        if (_status.AreDronesIdle.Value)
            _idleDronesDebouncer.Debounce(() => _soundPlayer.PlaySound(PrioritisedSoundKeys.Events.Drones.Idle));
    }
}
