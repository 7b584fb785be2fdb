using Ironwake.Data.Models;

namespace Ironwake.Scenes.Test.Campaign;

/// <summary>How a scripted captain means to win. Wherever it lists several things, the first that is unlocked is taken.</summary>
/// <param name="Steps">One building each, in order. What is lost is built again before the plan goes on.</param>
/// <param name="Fleet">What the factories make: the first that the drones can build.</param>
internal sealed record Plan(string Name, HullKey[] Hulls, BuildingKey[][] Steps, UnitKey[] Fleet, bool ChoosesTargets = false)
{
    /// <summary>Takes the plan's hull, and of its buildings and units those that are unlocked.</summary>
    public void Equip(GameModel game, IEnumerable<BuildingKey> defences)
    {
        List<BuildingKey> buildings = [.. defences.Concat(Steps.SelectMany(step => step)).Distinct().Where(game.IsBuildingUnlocked)];
        game.PlayerLoadout = new Loadout(Hulls.First(game.UnlockedHulls.Contains), buildings, [.. Fleet.Where(game.IsUnitUnlocked)]);
    }
}
