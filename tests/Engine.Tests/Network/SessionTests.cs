/*
 * Takes a host and its guests through joining, scene loading, refusal, silence and parting, and
 * compares what each game hears, in order. A test acts on a device with Do, lets time pass with
 * Run, and then takes the heard lines, so each comparison holds only what came since the last. The
 * host has the client id 0 and the first guest 1. Most expectations depend on lines being cleared
 * or taken beforehand.
 */
using Ironwake.Engine.Network;

namespace Ironwake.Engine.Tests.Network;

public sealed class SessionTests : SessionFixture
{
    [Fact]
    public void AGuestWhoIsThereFirstKeepsItsScenesAndThenFollows()
    {
        Host.Do(game => game.StartHost());
        AssertHeard(Host, "record spawn 5", "record stored 5 to 7", "player spawn 5", "started", "connected 0 of 1");

        Guest.Do(game => game.StartGuest());
        Run(Moment);
        // The record arrives with its present value 7, so the guest hears no separate change from
        // 5 to 7. Each of the two players spawns once.
        AssertHeard(Guest, "record spawn 7", "player spawn 5", "connected 1 of 2", "player spawn 5");
        AssertHeard(Host, "player spawn 5", "connected 1 of 2");
        // Joining alone does not move the guest, because the host has not loaded a scene through
        // the session yet.
        Assert.Equal("Start", Guest.Ask(game => game.Host.Scenes.Active.Name));

        Assert.Equal(SceneLoadStatus.UnknownScene, Host.Ask(game => game.Session.Scenes!.Load("Shop")));
        Assert.Equal(SceneLoadStatus.Started, Host.Ask(game => game.Session.Scenes!.Load("Arena")));
        Run(Moment);
        AssertHeard(Host, "umpire spawn 5", "loaded by 2, not by 0");
        AssertHeard(Guest, "umpire spawn 5");
        // The record outlives the change of scene and still holds 7.
        Assert.Equal(("Arena", 7), Guest.Ask(game => (game.Host.Scenes.Active.Name, game.Find("record").Stored.Value)));
    }

    [Fact]
    public void ALateGuestGetsTheRecordThenTheSceneThenWhatStandsInIt()
    {
        Host.Do(game => game.StartHost());
        Host.Do(game => game.Session.Scenes!.Load("Arena"));
        Run(Moment);
        // The value is set after the spawn, so the guest must be told 9 and not the 5 things start
        // with. Clearing drops the host's own lines about it.
        Host.Do(game =>
        {
            Probe ship = game.Spawn("ship");
            ship.Stored.Value = 9;
            game.Heard.Clear();
        });

        Guest.Do(game => game.StartGuest());
        Run(Moment);

        // What stands in the scene comes after the connection but before the last player.
        AssertHeard(Guest, "record spawn 7", "player spawn 5", "connected 1 of 2", "umpire spawn 5", "ship spawn 9", "player spawn 5");
        AssertHeard(Host, "player spawn 5", "connected 1 of 2");
    }

    [Fact]
    public void OfTwoWhoKnockInOneFrameOneIsRefusedAndTheHostHearsNothingOfIt()
    {
        Remote<SessionDevice> third = AddDevice("third");
        Host.Do(game => game.StartHost());
        // Drops the lines of the host's own start, so that only the guests' arrival is compared
        // below.
        Settle();
        Guest.Do(game => game.StartGuest());
        third.Do(game => game.StartGuest());
        Run(Moment);

        AssertHeard(third, "disconnected 0 full");
        AssertHeard(Host, "player spawn 5", "connected 1 of 2");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnAnswerMayBePutOffButNotForEver(bool isInTime)
    {
        Host.Do(game => game.StartHost());
        // With a list in place the game leaves requests in it undecided, and clearing Pending on
        // an entry answers it.
        Host.Do(game => game.Undecided = []);
        Guest.Do(game => game.StartGuest());
        Run(isInTime ? 1 : NetSession.ConnectLimitInS + 1);
        AssertHeard(Guest, isInTime ? [] : ["disconnected 0"]);

        // An answer after the limit changes nothing: the guest has already been turned away and
        // the host stays alone with a count of 1.
        Host.Do(game => game.Undecided![0].Pending = false);
        Run(Moment);
        Assert.Equal(isInTime, Guest.Ask(game => game.Session.IsConnectedToHost));
        Assert.Equal(isInTime ? 2 : 1, Host.Ask(game => game.Session.ConnectedClients.Count));
    }

    [Fact]
    public void TheHostStopsWaitingForAGuestWhoNeverLoads()
    {
        Meet();
        Guest.IsFrozen = true;
        Host.Do(game => game.Session.Scenes!.Load("Arena"));
        // Loading the Arena again replaces its umpire. The report waits for the frozen guest until
        // the limit has passed, then counts it as not loaded.
        Run(NetScenes.LoadLimitInS + 1);
        AssertHeard(Host, "umpire despawn", "umpire spawn 5", "loaded by 1, not by 1");

        Guest.IsFrozen = false;
        Run(Moment);
        // Missing the limit does not cost the guest its place; it catches up once it runs again.
        Assert.True(Host.Ask(game => game.Session.Scenes!.IsLoadedBy(1)));
    }

    /// <summary>
    /// Whoever shuts down itself hears nothing, whoever is cut off hears that, and the other side
    /// hears the id of the one who left.
    /// </summary>
    [Theory]
    [InlineData("host", false, "", "disconnected 0")]
    [InlineData("host", true, "cut off", "disconnected 0")]
    [InlineData("guest", false, "disconnected 1", "")]
    [InlineData("guest", true, "disconnected 1", "cut off")]
    public void WhenTheLinkEndsTheSceneStaysAndEachKnowsWhoHasGone(string who, bool isCut, string hostHears, string guestHears)
    {
        Meet();
        Host.Do(game => game.Spawn("ship", owner: 1));
        Settle();

        if (isCut)
            Network.Cut(who);
        else
            (who == "host" ? Host : Guest).Do(game => game.Session.Shutdown());
        Run(Moment);

        foreach ((Remote<SessionDevice> device, string hears) in new[] { (Host, hostHears), (Guest, guestHears) })
        {
            // Joining the lines without a separator makes a second, unexpected line fail the
            // comparison too.
            Assert.Equal(hears, device.Ask(game => string.Concat(game.Heard.Where(line => !line.EndsWith("despawn")))));
            // Hearing nothing marks the side that shut itself down, and its record is already
            // gone. The other keeps its record until its own shutdown below.
            Assert.Equal(hears == "" ? 0 : 1, device.Ask(game => game.FindAll("record").Length));
            device.Do(game => game.Session.Shutdown());
            // Sending without a session must not throw.
            device.Do(game => game.Find("umpire").Cheer.Send());
            Assert.Equal((0, 0, 1), device.Ask(game => (game.FindAll("record").Length, game.FindAll("player").Length, game.FindAll("ship").Length)));
        }

        // The ship belongs to the guest, so a host still in session takes it down when the guest
        // leaves. If the host's own session ends, the ship stays active.
        Assert.Equal(who == "host", Host.Ask(game => game.Find("ship").Object.SceneObject.IsActive));
        // Both devices must be able to start a new session after the old one.
        Meet();
    }

    [Fact]
    public void AShutdownCallsOffALoadThatHasNotBegun()
    {
        // No time is run between load and shutdown, so the load is still waiting when the session
        // ends.
        Host.Do(game => game.StartHost());
        Host.Do(game => game.Session.Scenes!.Load("Arena"));
        Host.Do(game => game.Session.Shutdown());
        Run(Moment);
        Assert.Equal("Start", Host.Ask(game => game.Host.Scenes.Active.Name));
    }
}
