namespace Ironwake.Data;

/// <summary>The kinds of battle.</summary>
public enum GameMode
{
    Campaign = 1,
    Tutorial = 2,
    Skirmish = 3,
    PvP_1VS1 = 4,
    CoinBattle = 5,
    SideQuest = 6,
    Gauntlet = 7,
}
