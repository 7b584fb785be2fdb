using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.UI.Cameras;

namespace Ironwake.Scenes.BattleScene;

// The sky and the horizon of the level.
public sealed partial class BattleSceneGod
{
    private async Task ShowBackdropAsync()
    {
        CloudInitialiser backdrop = Components.ResolveCloudInitialiser(_level.SkyMaterialName);
        PlayerCruiser.FogLight = AICruiser.FogLight = backdrop.FogLight;
        BackgroundImageStats skyline = FindBackground();
        try
        {
            await ShowAsync(skyline);
        }
        catch (ArgumentException missingPicture)
        {
            Log.Error(missingPicture.Message);
            await ShowAsync(skyline with { SpriteName = null });
        }

        Task ShowAsync(BackgroundImageStats stats) =>
            backdrop.InitialiseAsync(stats, CameraComponents.MainCamera, CameraComponents.Settings.ValidOrthographicSizes);
    }

    /// <summary>Not every kind of battle numbers its levels as the campaign does.</summary>
    private BackgroundImageStats FindBackground()
    {
        if (_level.Num < StaticData.LevelBackgrounds.Count)
            return StaticData.LevelBackgrounds[_level.Num];

        Log.Warning($"LevelBackgrounds missing index {_level.Num}, using fallback (index 0).");
        return StaticData.LevelBackgrounds[0];
    }
}
