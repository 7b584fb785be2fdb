namespace Ironwake.PvP.Matchplay;

/// <summary>The places where online battles are fought.</summary>
public enum Map
{
    PracticeWreckyards = 0,
    OzPenitentiary = 1,
    SanFranciscoFightClub = 2,
    UACBattleNight = 3,
    NuclearDome = 4,
    UACArena = 5,
    RioBattlesport = 6,
    UACUltimate = 7,
    MercenaryOne = 8,
}
