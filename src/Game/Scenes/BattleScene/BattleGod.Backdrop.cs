using Ironwake.Engine;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.UI.Cameras;

namespace Ironwake.Scenes.BattleScene;

// The sky and the horizon of the level.
public abstract partial class BattleGod
{
    protected async Task ShowBackdropAsync()
    {
        CloudInitialiser backdrop = Components.ResolveCloudInitialiser(Setting.SkyMaterialName);
        PlayerCruiser.FogLight = EnemyCruiser.FogLight = backdrop.FogLight;
        BackgroundImageStats skyline = Setting.Background;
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
