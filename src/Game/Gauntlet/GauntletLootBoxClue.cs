namespace Ironwake.Gauntlet;

/// <summary>What a closed crate tells of its contents. The first seven are families of cards.</summary>
public enum GauntletLootBoxClue
{
    Defensive,
    Factory,
    Offensive,
    Tactical,
    Ultra,
    Aircraft,
    Ship,
    Coins,
    Credits,
    Hp,
    Perk,
}
