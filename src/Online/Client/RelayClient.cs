using Ironwake.Engine.Network;
using Ironwake.Online.Protocol;

namespace Ironwake.Online.Client;

/// <summary>The server's relay, and how far away it is.</summary>
internal sealed class RelayClient(AccountClient account, Connection connection) : IRelay, IRegionLatency
{
    private const int NumOfMeasurements = 3;
    private const int ShortestConnectionData = 2;

    private static readonly TimeSpan MeasurementLimit = TimeSpan.FromSeconds(3);

    /// <remarks>A server has one region, so a preference changes nothing.</remarks>
    public async Task<Allocation> Allocate(int connections, string? region = null) => Checked(await Ask(Routes.Allocate, new(connections)));

    public async Task<string> JoinCode(Guid allocation) => (await Ask(Routes.JoinCode, allocation)).Name;

    public async Task<JoinAllocation> Join(string code) => Checked(await Ask(Routes.JoinRelay, new(code)));

    public ITransport CreateTransport(RelayServerData server) => new RelayTransport(server, connection.Server, () => account.AccessToken);

    public async Task<List<RegionResult>> Measure(string service, IReadOnlyList<string>? regions = null)
    {
        try
        {
            // The first request may have to connect, so its time doesn't count.
            string region = (await connection.CheckHealth(MeasurementLimit, account.AccessToken)).Reply.Region;
            if (regions is [_, ..] && !regions.Contains(region))
                return [];

            TimeSpan total = TimeSpan.Zero;
            for (int i = 0; i < NumOfMeasurements; i++)
                total += (await connection.CheckHealth(MeasurementLimit, account.AccessToken)).Time;
            return [new RegionResult(region, Math.Max(1, (int)(total.TotalMilliseconds / NumOfMeasurements)))];
        }
        catch (RequestFailedException)
        {
            return [];
        }
    }

    private static T Checked<T>(T seat) where T : Allocation =>
        seat is { ConnectionData.Length: < ShortestConnectionData } or JoinAllocation { HostConnectionData.Length: < ShortestConnectionData }
            ? throw new RelayServiceException(ErrorCodes.Nonsense, "The server's allocation is not complete.")
            : seat;

    private Task<TReply> Ask<TRequest, TReply>(Route<TRequest, TReply> route, TRequest request) => account.Ask(route, request,
        failure => new RelayServiceException(failure.ErrorCode, failure.Message, failure.InnerException) { RetryAfterSeconds = failure.RetryAfterSeconds });
}
