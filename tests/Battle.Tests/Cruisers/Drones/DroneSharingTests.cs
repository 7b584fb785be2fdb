/*
 * Tests how DroneManager divides a cruiser's drones among consumers. Most behaviour is told as
 * text: DronesAreShared splits a story into lines, Obey carries out the order before the arrow,
 * and Shares writes the manager's state in the notation after it. Further tests look at what a
 * story can't show, such as the order of events, rejected numbers and a long random series of
 * orders. Each test gets its own manager and names, because xUnit creates a new instance for each.
 */
using System.Text.RegularExpressions;
using Ironwake.Cruisers.Drones;

namespace Ironwake.Tests.Cruisers.Drones;

/// <summary>
/// Plays short stories of work that shares a cruiser's drones. A line is an order, and after the arrow the
/// consumers in order of priority: "A2" holds two drones, "A5+" has more than it needs, "A8!" has them all.
/// </summary>
public sealed partial class DroneSharingTests
{
    private readonly DroneManager _manager = new();
    private readonly Dictionary<string, DroneConsumer> _consumers = [];

    /// <summary>
    /// In the story of the focused consumer, A first holds all 10 drones and B waits. Toggling A
    /// leaves B the 2 it needs, so A keeps 8. C takes 3 of these, which leaves A with 5. A needs 2
    /// itself and can spare 3, too few for D, which needs 5 and so gets none rather than a part.
    /// Lines without an arrow are carried out but not checked.
    /// </summary>
    public static TheoryData<string, string> Stories => new()
    {
        {
            "what a lone worker leaves goes to those who waited",
            """
            total 8
            add A2   > A8!
            add B4   > A8! B0
            add C3   > A8! B0 C0
            remove A > B5+ C3
            """
        },
        {
            "a focused consumer lends only what it has to spare",
            """
            total 10
            add A2
            add B2
            toggle A > A8+ B2
            add C3   > A5+ B2 C3
            add D5   > A5+ B2 C3 D0
            """
        },
        {
            "an idle consumer that is toggled jumps the queue, then takes all",
            """
            total 8
            add A2
            add B2
            add C2
            toggle C > C4+ A2 B2
            toggle C > C8! A0 B0
            """
        },
        {
            "work that needs every drone stops when one is lost",
            """
            total 4
            add A2
            add B4   > A4! B0
            toggle B > B4! A0
            toggle B > B4! A0
            total 3  > A3+ B0
            toggle B > A3+ B0
            """
        },
        {
            "a lone consumer can't be unfocused",
            """
            total 6
            add A2
            toggle A > A6!
            """
        },
        {
            "a smaller total serves the first in line, a larger one the rest",
            """
            total 10
            add C2
            add B4
            add D3   > C10! B0 D0
            total 6  > C2 B4 D0
            total 12 > C5+ B4 D3
            """
        },
        {
            "work that has stopped waits for drones enough or for an order",
            """
            total 5
            add B4   > B5!
            total 3  > B0
            total 4  > B0
            toggle B > B4!
            """
        },
        {
            "new drones join a consumer that has them all",
            """
            total 8
            add A2
            total 10 > A10+
            """
        },
        {
            "drones spare from earlier stay spare beside a focused consumer",
            """
            total 5
            add B4
            total 3  > B0
            total 8  > B5+
            add C2   > B5+ C0
            toggle B > B5+ C0
            toggle C > C3+ B5+
            """
        },
        {
            "a consumer without drones leaves nothing",
            """
            total 8
            add A2
            add B4
            remove B > A8!
            remove B > A8!
            """
        },
        {
            "work that needs more drones than there are waits",
            """
            total 4
            add A6   > A0
            add B2   > B4! A0
            """
        },
    };

    [Theory]
    [MemberData(nameof(Stories))]
    public void DronesAreShared(string story, string lines)
    {
        // The stories are raw strings, which keep the line ends of the source file; normalising
        // them makes the split independent of how the file was saved.
        foreach (string line in lines.ReplaceLineEndings("\n").Split('\n'))
        {
            string[] halves = line.Split('>', StringSplitOptions.TrimEntries);
            Obey(halves[0]);
            // Both strings repeat the story and the order, so they can differ in the shares alone
            // and a failure shows where it happened.
            if (halves.Length == 2)
                Assert.Equal($"{story}: {line.Split('>')[0]}> {halves[1]}", $"{story}: {line.Split('>')[0]}> {Shares()}");
        }
    }

    [Fact]
    public void NoSeriesOfOrdersPutsMoreDronesToWorkThanThereAre()
    {
        // The fixed seed repeats the same series in each run, so a failure can be reproduced.
        Random random = new(1);
        _manager.NumOfDrones = 4;
        for (int i = 0; i < 20_000; i++)
        {
            int numOfConsumers = _manager.DroneConsumers.Count;
            int order = random.Next(4);
            // Next leaves out its upper bound: totals run from 1 to 15 and needs from 1 to 8, so
            // work often asks for more than there is.
            if (order == 0)
                _manager.NumOfDrones = random.Next(1, 16);
            else if (numOfConsumers == 0 || order == 1 && numOfConsumers < 6)
                _manager.AddDroneConsumer(new DroneConsumer(random.Next(1, 9), _manager));
            else if (order == 2)
                _manager.RemoveDroneConsumer(_manager.DroneConsumers[random.Next(numOfConsumers)]);
            else
                _manager.ToggleDroneConsumerFocus(_manager.DroneConsumers[random.Next(numOfConsumers)]);

            Assert.InRange(_manager.DroneConsumers.Sum(consumer => consumer.NumOfDrones), 0, _manager.NumOfDrones);
        }
    }

    [Fact]
    public void ChangesAreReportedWhileTheyHappen()
    {
        _manager.NumOfDrones = 4;
        var consumer = new DroneConsumer(2, _manager);
        var reports = new List<string>();
        consumer.DroneNumChanged += (_, e) => reports.Add($"{e.NewNumOfDrones} drones");
        // Reads State while the event is being raised, which shows that handlers still see the old
        // state and must take the new one from the arguments.
        consumer.DroneStateChanged += (_, e) => reports.Add($"{e.OldState} to {e.NewState}, still {consumer.State}");
        _manager.DroneNumChanged += (_, e) => reports.Add($"total {e.NewNumOfDrones}");

        // The consumer first gets the 2 drones it needs and becomes Active, then the 2 left over
        // and becomes AllFocused. Both steps are reported, the number ahead of the state.
        _manager.AddDroneConsumer(consumer);
        // The total is reported last, when the consumer already holds its new share.
        _manager.NumOfDrones = 6;

        Assert.Equal(
            ["2 drones", "Idle to Active, still Idle", "4 drones", "Active to AllFocused, still Active",
             "6 drones", "AllFocused to Focused, still AllFocused", "total 6"],
            reports);
    }

    [Fact]
    public void AConsumerNeverWorksWithTooFewDrones()
    {
        Assert.ThrowsAny<ArgumentException>(() => new DroneConsumer(-1, _manager));
        var consumer = new DroneConsumer(3, _manager);
        // Needing 3, a consumer accepts neither 2 nor a negative number; zero is allowed and means
        // waiting, as the stories show. ThrowsAny also accepts types derived from
        // ArgumentException.
        Assert.ThrowsAny<ArgumentException>(() => consumer.NumOfDrones = 2);
        Assert.ThrowsAny<ArgumentException>(() => consumer.NumOfDrones = -1);
    }

    private void Obey(string order)
    {
        // An order without a match has no verb and ends in the default case, so a misspelt story
        // fails instead of being skipped.
        Match words = Order().Match(order);
        string name = words.Groups["name"].Value;
        // Remove and toggle carry no number; the zero is not used for them.
        int number = words.Groups["number"].Success ? int.Parse(words.Groups["number"].Value) : 0;
        switch (words.Groups["verb"].Value)
        {
            case "total":
                _manager.NumOfDrones = number;
                break;
            case "add":
                // Add throws on a name already used, so a story can't give the same letter to two
                // consumers.
                _consumers.Add(name, new DroneConsumer(number, _manager));
                _manager.AddDroneConsumer(_consumers[name]);
                break;
            case "remove":
                // The name stays in the dictionary, which lets a story remove the same consumer
                // twice.
                _manager.RemoveDroneConsumer(_consumers[name]);
                break;
            case "toggle":
                _manager.ToggleDroneConsumerFocus(_consumers[name]);
                break;
            default:
                throw new ArgumentException($"Unknown order: {order}");
        }
    }

    /// <summary>
    /// Keeps the order of DroneConsumers, because the stories check priority as well as numbers.
    /// </summary>
    private string Shares() => string.Join(' ', _manager.DroneConsumers.Select(Share));

    private string Share(IDroneConsumer consumer)
    {
        string name = _consumers.First(pair => pair.Value == consumer).Key;
        // Idle and Active share the empty mark; the number tells them apart, as an idle consumer
        // holds zero.
        string mark = consumer.State switch
        {
            DroneConsumerState.AllFocused => "!",
            DroneConsumerState.Focused => "+",
            _ => "",
        };
        return $"{name}{consumer.NumOfDrones}{mark}";
    }

    /// <summary>
    /// One capital letter and a number, both optional: "add A2" gives A and 2, "total 8" a number
    /// alone and "toggle A" a name alone.
    /// </summary>
    [GeneratedRegex(@"^(?<verb>\w+) (?<name>[A-Z])?(?<number>\d+)?$")]
    private static partial Regex Order();
}
