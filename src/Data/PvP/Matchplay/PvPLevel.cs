using Ironwake.UI.BattleScene.Clouds;
using Ironwake.UI.Sound;

namespace Ironwake.PvP.Matchplay;

/// <summary>The look and sound of an online battle's place.</summary>
/// <param name="Num">Counted from 1, which is also its place among the arenas.</param>
public sealed record PvPLevel(int Num, SoundKeyPair MusicKeys, string SkyMaterialName, BackgroundImageStats Background);
