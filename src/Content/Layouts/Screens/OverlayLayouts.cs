using Ironwake.Content.Layouts.Screens.Chart;
using Ironwake.Content.Layouts.Screens.Loadout;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;

namespace Ironwake.Content.Layouts.Screens;

/// <summary>The two scenes that open over the menus. Each is one screen and its god.</summary>
internal static class OverlayLayouts
{
    public static void BuildMap(Scene scene)
    {
        Canvas canvas = scene.AddCanvas("Map", MenusLayout.OverlayOrder);
        canvas.SceneObject.AddComponent(new MapSceneGod { LevelsScreen = ChartLayout.Build(canvas), DifficultyIndicators = DifficultySymbols.All });
    }

    public static void BuildLoadout(Scene scene)
    {
        Canvas canvas = scene.AddCanvas("Loadout", MenusLayout.OverlayOrder);
        canvas.SceneObject.AddComponent(new LoadoutSceneGod { LoadoutScreen = LoadoutLayout.Build(canvas) });
    }
}
