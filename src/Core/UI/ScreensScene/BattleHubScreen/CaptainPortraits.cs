using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

/// <summary>The captains' heads, as the menus show them.</summary>
public static class CaptainPortraits
{
    public const string Folder = "Assets/Resources_moved/Sprites/UI/ScreensScene/LevelsScreen/NPCs/";

    public static Sprite Of(int captainIndex) => GameHost.Current.Assets.Load<Sprite>(Folder + StaticData.GetCaptainSpriteFilename(captainIndex));

    public static Sprite Of(CaptainExoKey captain) => Of(StaticData.GetCaptainIdFromExoKey(captain));
}
