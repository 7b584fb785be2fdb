using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Gauntlet;

namespace Ironwake.UI.BattleScene.Gauntlet;

/// <summary>The pictures by which a closed crate hints at what it holds.</summary>
public static class GauntletLootClueIcons
{
    private const string IconRoot = "Assets/Resources_moved/Sprites/Icons/";

    public static Sprite? Get(GauntletLootBoxClue clue) => GameHost.Current.Assets.TryLoad(GetSpritePath(clue), out Sprite? icon) ? icon : null;

    public static string GetSpritePath(GauntletLootBoxClue clue) => $"{IconRoot}{GetIconName(clue)}.png";

    private static string GetIconName(GauntletLootBoxClue clue) => clue switch
    {
        GauntletLootBoxClue.Defensive => "Defence",
        GauntletLootBoxClue.Offensive => "Offence",
        GauntletLootBoxClue.Factory or GauntletLootBoxClue.Tactical or GauntletLootBoxClue.Ultra
            or GauntletLootBoxClue.Aircraft or GauntletLootBoxClue.Ship or GauntletLootBoxClue.Credits => clue.ToString(),
        GauntletLootBoxClue.Coins => "Coin",
        GauntletLootBoxClue.Hp => "Health",
        GauntletLootBoxClue.Perk => "Help",
        _ => throw new ArgumentOutOfRangeException(nameof(clue), clue, null),
    };
}
