using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.UI.Cameras;

namespace Ironwake.Scenes.BattleScene;

// The sky and the horizon of the level.
public sealed partial class BattleSceneGod
{
    private Task ShowBackdropAsync() => Components.ResolveCloudInitialiser(_level.SkyMaterialName).InitialiseAsync(
        FindBackground(), CameraComponents.MainCamera, CameraComponents.Settings.ValidOrthographicSizes);

    /// <summary>Not every kind of battle numbers its levels as the campaign does.</summary>
    private BackgroundImageStats FindBackground()
    {
        if (_level.Num < StaticData.LevelBackgrounds.Count)
            return StaticData.LevelBackgrounds[_level.Num];

        Log.Warning($"LevelBackgrounds missing index {_level.Num}, using fallback (index 0).");
        return StaticData.LevelBackgrounds[0];
    }
}
