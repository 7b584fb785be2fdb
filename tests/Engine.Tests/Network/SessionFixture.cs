/*
 * Gives tests a running host and guest, a way to bring both into the Arena, and a comparison of
 * the lines each game has noted since they were last taken.
 */
namespace Ironwake.Engine.Tests.Network;

/// <summary>Two bare sessions.</summary>
public abstract class SessionFixture : DevicesFixture<SessionDevice>
{
    protected const float Moment = 0.25f;

    protected static void AssertHeard(Remote<SessionDevice> device, params string[] lines) => Assert.Equal(lines, device.Ask(game => game.TakeHeard()));

    /// <summary>Brings both into the arena, and forgets what they have heard.</summary>
    protected void Meet()
    {
        Host.Do(game => game.StartHost());
        Host.Do(game => game.Session.Scenes!.Load("Arena"));
        Guest.Do(game => game.StartGuest());
        // The host counts among its own clients, so 2 means that host and guest have loaded.
        RunUntil(() => Host.Ask(game => game.Session.ConnectedClients.Count(game.Session.Scenes!.IsLoadedBy) == 2), seconds: 5);
        Settle();
    }

    /// <summary>
    /// Waits out delay and jitter first, so that late messages are not heard after the clearing.
    /// </summary>
    protected void Settle()
    {
        Run(Moment + Network.DelayInS + Network.JitterInS);
        Host.Do(game => game.Heard.Clear());
        Guest.Do(game => game.Heard.Clear());
    }
}
