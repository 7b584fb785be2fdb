using Ironwake.Engine.Assets;
using Ironwake.Scenes.BattleScene.Scripts;

namespace Ironwake.Content.Recipes;

/// <summary>The scripts of levels and side quests, one row each.</summary>
public static class BattleScriptContent
{
    private const string Folder = "BattleScripts";

    public static void Register(AssetCatalogue assets)
    {
        foreach (string name in ContentRows.NamesIn(Folder))
            assets.Register(BattleScript.GetAddress(name), () => ContentRows.Read<BattleScript>(Folder, name));
    }
}
