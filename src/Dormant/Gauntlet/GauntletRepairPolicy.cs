namespace Ironwake.Gauntlet;

/// <summary>Which repairs the Gauntlet is meant to allow.</summary>
public static class GauntletRepairPolicy
{
    public static bool CanDronesRepairHull => false;

    public static bool CanDronesRepairBuildings => true;

    public static bool CanRepairHullInBattle => false;

    public static bool CanRepairHullInShop => true;
}
