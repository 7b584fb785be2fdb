using Ironwake.Engine;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.UI.Cameras;

namespace Ironwake.Scenes.BattleScene;

// The sky and the horizon of the level.
public sealed partial class BattleSceneGod
{
    private async Task ShowBackdropAsync()
    {
        CloudInitialiser backdrop = Components.ResolveCloudInitialiser(_setting.SkyMaterialName);
        PlayerCruiser.FogLight = AICruiser.FogLight = backdrop.FogLight;
        BackgroundImageStats skyline = _setting.Background;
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
}
