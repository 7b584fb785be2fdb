using Ironwake.Data;
using Ironwake.Engine.Tests;
using Ironwake.Integrations.Discord;
using Ironwake.Online;

namespace Ironwake.Content.Tests.Companion;

public sealed class SleepingServiceTests : HostFixture
{
    [Theory]
    [InlineData("127.0.0.1", 3, true, 4)]
    [InlineData("127.0.0.1", int.MaxValue, false, 38)]
    [InlineData("elsewhere.example", 1, false, 1)]
    public void OnlyAHostThatSleepsIsAskedAgainFor75Seconds(string sleepingDomain, int numOfFailures, bool wakes, int numOfRequests)
    {
        using CompanionStandIn bot = new();
        bot.Failures["/health"] = numOfFailures;
        Host.Assets.Register(WebAddresses.Address, () => new WebAddresses { Companion = bot.Address, SleepingDomain = sleepingDomain });
        TakeMainThread();
        DiscordLinkClient.Reset();

        Task<bool> waking = DiscordLinkClient.WakeBotAsync();
        Assert.Same(waking, DiscordLinkClient.WakeBotAsync());
        while (!waking.IsCompleted)
        {
            for (; WebRequests.IsBusy; Thread.Sleep(1))
                Host.MainThread.Pump();
            Advance(frames: 1);
        }

        Assert.Equal(wakes, waking is { Result: true });
        Assert.InRange(bot.Requests.Count, numOfRequests - numOfRequests / 20, numOfRequests);
    }
}
