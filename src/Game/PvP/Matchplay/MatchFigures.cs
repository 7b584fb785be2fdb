using Ironwake.Buildables;
using Ironwake.Engine.Network;
using Ironwake.PostBattleScreen;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.PvP.Matchplay;

/// <summary>What one side has destroyed so far, in the match record.</summary>
public sealed class MatchFigures
{
    /// <summary>Days of fighting wouldn't destroy so much.</summary>
    public const long LargestFigure = 100_000_000;

    /// <summary>The order of <see cref="TotalDestroyed"/>.</summary>
    private static readonly TargetType[] Counted = [TargetType.Aircraft, TargetType.Ships, TargetType.Cruiser, TargetType.Buildings];

    private readonly NetVar<long>[] _totalDestroyed = Array.ConvertAll(Counted, _ => new NetVar<long>());

    public NetVar<float> LevelTimeInSeconds { get; } = new();

    public NetVar<long> AircraftVal { get; } = new();

    public NetVar<long> ShipsVal { get; } = new();

    public NetVar<long> CruiserVal { get; } = new();

    public NetVar<long> BuildingsVal { get; } = new();

    public NetVar<NetworkString> EnemyCruiserName { get; } = new();

    /// <summary>How many aircraft, ships, cruisers and buildings.</summary>
    public IReadOnlyList<NetVar<long>> TotalDestroyed => _totalDestroyed;

    public NetVar<long> DestructionScore { get; } = new();

    /// <summary>For a match that was broken off, and so has no prize. A guest takes no more from the host than can be true.</summary>
    public DestructionTally ToTallyWithoutCruiser(float timeInS)
    {
        long[] values = [AircraftVal.Value, ShipsVal.Value, 0, BuildingsVal.Value];
        return new DestructionTally([.. values.Select((value, i) => value == 0 ? (0, 0) : (Limit(_totalDestroyed[i].Value), Limit(value)))], timeInS);

        static long Limit(long figure) => Math.Clamp(figure, 0, LargestFigure);
    }

    internal void Register(NetRegistry registry) =>
        registry.Add([LevelTimeInSeconds, AircraftVal, ShipsVal, CruiserVal, BuildingsVal, EnemyCruiserName, .. _totalDestroyed, DestructionScore]);

    internal void Calculate(IReadOnlyDictionary<TargetType, DeadBuildableCounter> counters)
    {
        LevelTimeInSeconds.Value = counters[TargetType.PlayedTime].GetPlayedTime();
        AircraftVal.Value = counters[TargetType.Aircraft].GetTotalDamageInCredits();
        ShipsVal.Value = counters[TargetType.Ships].GetTotalDamageInCredits();
        CruiserVal.Value = counters[TargetType.Cruiser].GetTotalDamageInCredits();
        BuildingsVal.Value = counters[TargetType.Buildings].GetTotalDamageInCredits();
        for (int i = 0; i < Counted.Length; i++)
            _totalDestroyed[i].Value = counters[Counted[i]].GetTotalDestroyed();
        DestructionScore.Value = counters.Values.Sum(counter => counter.GetTotalDamageInCredits());
    }
}
