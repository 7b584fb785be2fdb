using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Timers;

namespace Ironwake.Cruisers.Drones;

/// <summary>Tells the player of new drones and of idle ones.</summary>
public sealed class DroneEventSoundPlayer : IManagedDisposable
{
    private readonly DroneManagerMonitor _droneManagerMonitor;
    private readonly IPrioritisedSoundPlayer _soundPlayer;
    private readonly IDebouncer _idleDronesDebouncer;

    public DroneEventSoundPlayer(
        DroneManagerMonitor droneManagerMonitor, IPrioritisedSoundPlayer soundPlayer, IDebouncer idleDronesDebouncer)
    {
        _droneManagerMonitor = droneManagerMonitor;
        _soundPlayer = soundPlayer;
        _idleDronesDebouncer = idleDronesDebouncer;
        _droneManagerMonitor.DroneNumIncreased += OnDroneNumIncreased;
        _droneManagerMonitor.IdleDronesStarted += OnIdleDronesStarted;
    }

    public void DisposeManagedState()
    {
        _droneManagerMonitor.DroneNumIncreased -= OnDroneNumIncreased;
        _droneManagerMonitor.IdleDronesStarted -= OnIdleDronesStarted;
    }

    private void OnDroneNumIncreased(object? sender, EventArgs e) =>
        _soundPlayer.PlaySound(PrioritisedSoundKeys.Events.Drones.NewDronesReady);

    private void OnIdleDronesStarted(object? sender, EventArgs e) =>
        _idleDronesDebouncer.Debounce(() => _soundPlayer.PlaySound(PrioritisedSoundKeys.Events.Drones.Idle));
}
