using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.BattleScene.Gauntlet;

/// <summary>A closed crate of the loot drop, with its clue in a picture and a word.</summary>
public sealed class GauntletLootBox : SceneComponent
{
    public required Image Icon { get; init; }

    public required Label Caption { get; init; }

    public void ShowClue(GauntletLootBoxClue clue)
    {
        Icon.Sprite = GauntletLootClueIcons.Get(clue);
        Caption.Text = LocTableCache.BattleSceneTable.GetString($"Gauntlet/Clues/{clue}");
    }
}
