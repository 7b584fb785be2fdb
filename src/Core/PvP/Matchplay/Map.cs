using Ironwake.UI.BattleScene.Clouds;
using Ironwake.UI.Sound;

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

/// <summary>The look and sound of an online battle's place.</summary>
/// <param name="Num">Counted from 1, which is also its place among the arenas.</param>
public sealed record PvPLevel(int Num, SoundKeyPair MusicKeys, string SkyMaterialName, BackgroundImageStats Background);
