/*
 * Tests what the player is told about drones: sounds and a repair event when focus is toggled, and
 * events when drones are gained, fall idle or find work. Both tests drive a real DroneManager with
 * four drones and record what comes out in lists, whose order is checked too. Deferred work is
 * held back in a list and run by hand, which decides what happens before the monitor looks for
 * idle drones.
 */
using Ironwake.Cruisers.Drones;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Threading;
using NSubstitute;
using DroneSounds = Ironwake.UI.Sound.PrioritisedSoundKeys.Events.Drones;

namespace Ironwake.Tests.Cruisers.Drones;

public sealed class DroneAnnouncementTests
{
    private readonly DroneManager _manager = new() { NumOfDrones = 4 };
    private readonly IPrioritisedSoundPlayer _soundPlayer = Substitute.For<IPrioritisedSoundPlayer>();

    [Fact]
    public void ThePlayerHearsWhatFocusingHasDone()
    {
        PlayerCruiserDroneFocuser focuser = new(_manager, _soundPlayer);
        List<PrioritisedSoundKey> sounds = [];
        _soundPlayer.PlaySound(Arg.Do<PrioritisedSoundKey>(sounds.Add));
        int numOfRepairs = 0;
        focuser.PlayerTriggeredRepair += (_, _) => numOfRepairs++;
        // With four drones, construction takes them all at first, repair could be served beside
        // it, and tooMuch can't be served at all.
        DroneConsumer construction = Add(2), repair = Add(1), tooMuch = Add(5);

        focuser.ToggleDroneConsumerFocus(construction, isTriggeredByPlayer: true);
        focuser.ToggleDroneConsumerFocus(construction, isTriggeredByPlayer: true);
        // The same two toggles without the player add no sound: the six toggles here leave three
        // sounds.
        focuser.ToggleDroneConsumerFocus(construction, isTriggeredByPlayer: false);
        focuser.ToggleDroneConsumerFocus(construction, isTriggeredByPlayer: false);
        Assert.Equal(0, numOfRepairs);
        focuser.ToggleDroneConsumerFocus(repair, isTriggeredByPlayer: true);
        focuser.ToggleDroneConsumerFocus(tooMuch, isTriggeredByPlayer: true);

        Assert.Equal([DroneSounds.Dispersing, DroneSounds.AllFocused, DroneSounds.Focusing], sounds);
        Assert.Equal(1, numOfRepairs);
    }

    [Fact]
    public void IdleDronesAreNoticedOnlyWhenNothingFollowsAtOnce()
    {
        List<Action> deferred = [];
        IDeferrer deferrer = Substitute.For<IDeferrer>();
        // The substitute matches on the delay as well, so an action deferred by anything but 0.1f
        // would not be collected.
        deferrer.Defer(Arg.Do<Action>(deferred.Add), 0.1f);
        DroneManagerMonitor monitor = new(_manager, deferrer);
        List<string> events = [];
        monitor.DroneNumIncreased += (_, _) => events.Add("more");
        monitor.IdleDronesStarted += (_, _) => events.Add("idle");
        monitor.IdleDronesEnded += (_, _) => events.Add("busy");

        _manager.NumOfDrones = 6;
        _manager.NumOfDrones = 4;
        RunDeferred();
        DroneConsumer first = Add(2);
        RunDeferred();
        _manager.RemoveDroneConsumer(first);
        // New work arrives before the deferred check runs, so the removal brings no second "idle".
        Add(2);
        RunDeferred();
        monitor.DisposeManagedState();
        _manager.NumOfDrones = 8;

        Assert.Equal(["more", "idle", "busy"], events);

        void RunDeferred()
        {
            // ForEach throws if the list changes meanwhile, so an action run here must not defer
            // another.
            deferred.ForEach(action => action());
            deferred.Clear();
        }
    }

    private DroneConsumer Add(int numOfDronesRequired)
    {
        DroneConsumer consumer = new(numOfDronesRequired, _manager);
        _manager.AddDroneConsumer(consumer);
        return consumer;
    }
}
