using System.Numerics;
using System.Text;

namespace Ironwake.Engine.Tests.Network;

public sealed class HostilePeerTests : SessionFixture
{
    private const int NumOfMutations = 3000;
    private const long MostBytesForAMatch = 4 << 20;

    [Theory]
    [InlineData("host")]
    [InlineData("guest")]
    public void MutatedMessagesCostAtMostTheLink(string victim)
    {
        Random random = new(victim.Length);
        int numOfMutations = 0;
        int numOfBreaks = 0;
        PlayAMatch();

        Network.Tamper = (to, message) => to == victim && random.Next(3) == 0 && ++numOfMutations > 0 ? Mutate(message, random) : message;
        while (numOfMutations < NumOfMutations)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            numOfBreaks += PlayAMatch() ? 0 : 1;
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, MostBytesForAMatch);
        }

        Assert.InRange(numOfBreaks, NumOfMutations / 10, NumOfMutations);
        Network.Tamper = null;
        Assert.True(PlayAMatch());
    }

    [Theory]
    [InlineData("Arena", "Shop\0")]
    [InlineData("record", "local\0")]
    [InlineData("record", "../../")]
    public void AGuestFollowsOnlyIntoItsOwnCatalogue(string honest, string forged)
    {
        // The forged name is one byte shorter where it ends in a zero, which is then left over in its record.
        string Spelt(string name) => (char)name.TrimEnd('\0').Length + name;
        Network.Tamper = (_, message) => Encoding.Latin1.GetBytes(Encoding.Latin1.GetString(message).Replace(Spelt(honest), Spelt(forged)));

        Assert.False(PlayAMatch());
        Assert.Equal(("Start", 0), Guest.Ask(game => (game.Host.Scenes.Active.Name, game.Host.Scenes.Active.Roots.Count)));
    }

    private static byte[] Mutate(byte[] message, Random random)
    {
        int at = random.Next(message.Length);
        return random.Next(6) switch
        {
            0 => message[..at],
            1 => [.. message[..at], .. Enumerable.Repeat((byte)0xFF, random.Next(1, 12)), .. message[at..]],
            2 => [.. message, .. message],
            3 => [.. message[..at], (byte)random.Next(20), .. message[(at + 1)..]],
            4 => [.. message[..at], (byte)(message[at] ^ 1 << random.Next(8)), .. message[(at + 1)..]],
            _ => [.. message[..at], .. message[at..].Select((old, i) => i < sizeof(float) ? (byte)0xFF : old)],
        };
    }

    /// <summary>Goes through every kind of record, and tells whether the two were still connected at the end.</summary>
    private bool PlayAMatch()
    {
        Host.Do(game => game.StartHost());
        Host.Do(game => game.Session.Scenes!.Load("Arena"));
        Guest.Do(game => game.StartGuest());
        for (int round = 0; round < 4; round++)
        {
            Run(0.06f);
            Host.Do(game =>
            {
                Probe ship = game.Spawn("ship", game.Session.ConnectedClients[^1]);
                ship.Object.Transform.Position2D = Vector2.One;
                ship.Health++;
                ship.Fire.Send(new(DayOfWeek.Monday, Vector2.One, "note", [1], new Rotation(3)));
                game.Spawn("ship").Object.Despawn();
                game.Heard.Clear();
            });
            Guest.Do(game =>
            {
                foreach (Probe ship in game.FindAll("ship").Where(ship => ship.IsSpawned && ship.Object.Owner == game.Session.LocalClientId))
                {
                    ship.Order.Send((3, "build"));
                    ship.Knock.Send();
                }

                game.Heard.Clear();
            });
        }

        bool isConnected = Guest.Ask(game => game.Session.IsConnectedToHost);
        Guest.Do(game => game.Session.Shutdown());
        Host.Do(game => game.Session.Shutdown());
        return isConnected;
    }
}
