using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.PostBattleScreen;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.PvP.Ending;

/// <summary>All that one side has completed. If its player leaves, the other is credited with that and with the cruiser.</summary>
public sealed class CompletedBuildables
{
    /// <summary>Online, all that is destroyed counts as on the hardest difficulty.</summary>
    private const float ValueMultiplier = 2;

    private readonly Dictionary<TargetType, DeadBuildableCounter> _counters = DestructionTally.Types.ToDictionary(type => type, _ => new DeadBuildableCounter());

    public CompletedBuildables(Cruiser cruiser)
    {
        Add(TargetType.Cruiser, cruiser.MaxHealth);
        cruiser.BuildingMonitor.BuildingCompleted += (_, e) => Add(e.CompletedBuilding);
        cruiser.UnitMonitor.UnitCompleted += (_, e) => Add(e.CompletedUnit);
    }

    public DestructionTally ToTally(float timeInS) =>
        new([.. DestructionTally.Types.Select(type => (_counters[type].GetTotalDestroyed(), _counters[type].GetTotalDamageInCredits()))], timeInS);

    private void Add(IBuildable buildable) => Add(buildable.TargetType, buildable.BuildTimeInS * buildable.NumOfDronesRequired);

    private void Add(TargetType type, float value) => _counters.GetValueOrDefault(type)?.AddDeadBuildable((int)(value * ValueMultiplier));
}
