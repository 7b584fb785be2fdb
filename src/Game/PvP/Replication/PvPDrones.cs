using Ironwake.Cruisers.Drones;
using Ironwake.Engine.Network;

namespace Ironwake.PvP.Replication;

/// <summary>Gives the guest the number of drones at one piece of work. The drones that are seen follow from it.</summary>
internal sealed class PvPDrones
{
    /// <summary>More than any hull can get. Each one is an object on the guest.</summary>
    private const int MostDrones = 400;

    private readonly Func<IDroneConsumer?> _findWork;
    private readonly NetVar<int> _numOfDrones;

    public PvPDrones(NetRegistry registry, Func<IDroneConsumer?> findWork)
    {
        _findWork = findWork;
        _numOfDrones = registry.Poll(() => findWork()?.NumOfDrones ?? 0, _ => Show());
    }

    public static int Limit(int numOfDrones) => Math.Clamp(numOfDrones, 0, MostDrones);

    /// <summary>Call it also when other work has taken the place of the last: the number may have stayed the same.</summary>
    public void Show()
    {
        // The number may be meant for work of which the guest is about to hear.
        int numOfDrones = Limit(_numOfDrones.Value);
        if (_findWork() is { } work)
            work.NumOfDrones = numOfDrones < work.NumOfDronesRequired ? 0 : numOfDrones;
    }
}
