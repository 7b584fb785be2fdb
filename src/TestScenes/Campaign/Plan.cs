using Ironwake.Data.Models;

namespace Ironwake.Scenes.Test.Campaign;

/// <summary>How a scripted captain means to win. Wherever it lists several things, the first that is unlocked is taken.</summary>
/// <param name="Steps">One building each, in order. What is lost is built again before the plan goes on.</param>
/// <param name="Fleet">What the factories make: the first that the drones can build.</param>
/// <param name="IsNovice">Acts seldom, never gathers its drones, and takes one turret of a kind for enough until something is hit.</param>
internal sealed record Plan(
    string Name, HullKey[] Hulls, BuildingKey[][] Steps, UnitKey[] Fleet, bool ChoosesTargets = false, bool IsNovice = false)
{
    private const float PaceInS = 2;
    private const float NovicePaceInS = 10;

    public float ThinkingTimeInS => IsNovice ? NovicePaceInS : PaceInS;

    /// <summary>Takes the plan's hull, and of its buildings and units those that are unlocked.</summary>
    public void Equip(GameModel game, IEnumerable<BuildingKey> defences)
    {
        List<BuildingKey> buildings = [.. defences.Concat(Steps.SelectMany(step => step)).Distinct().Where(game.IsBuildingUnlocked)];
        game.PlayerLoadout = new Loadout(Hulls.First(game.UnlockedHulls.Contains), buildings, [.. Fleet.Where(game.IsUnitUnlocked)]);
    }
}
