using System.Numerics;
using Ironwake.Buildables.BuildProgress;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.UI.BattleScene.ProgressBars;
using Ironwake.Utils;

namespace Ironwake.Content.Layouts;

/// <summary>Things under construction at every stage, with their health bars, to look at and tune.</summary>
public static class ConstructionScene
{
    public const string Name = "Construction";

    private const float BuildTimeInS = 12;
    private const float HealthBarWidthInM = 1.2f;

    public static void Build(Scene scene)
    {
        SceneObject camera = scene.Create("Camera");
        camera.Tag = Camera.MainTag;
        camera.Transform.Position2D = new Vector2(0, Backdrop.SeaLevel + 3);
        camera.AddComponent(new Camera { OrthographicSize = 5 });
        scene.Add(Backdrop.Build(Skies.Sunrise));

        for (int i = 0; i < 4; i++)
        {
            AddWork(scene, SpriteFiles.Load("Seascape/Turret"), new Vector2(-7 + 2.2f * i, 5), (i + 0.5f) / 4);
            AddWork(scene, SpriteFiles.Load("Seascape/PatrolBoat"), new Vector2(-6.4f + 4.3f * i, 1), (i + 0.5f) / 4);
        }
    }

    /// <param name="start">How far the construction is at first.</param>
    private static void AddWork(Scene scene, SvgSprite silhouette, Vector2 place, float start)
    {
        SceneObject work = scene.Create(silhouette.Name);
        work.Transform.Position2D = place + new Vector2(0, Backdrop.SeaLevel);
        BuildableProgressController progress = work.AddProgress(silhouette, SortingLayers.BUILDINGS);
        HealthBarController healthBar = work.AddHealthBar(new Vector2(0, silhouette.Size.Y / 2 + 0.3f), HealthBarWidthInM);

        work.AddComponent(new Animator(new AnimationClip("Construction", BuildTimeInS, Show) { IsLooping = true }));

        void Show(float time)
        {
            float share = (start + time) % 1;
            progress.ShowProgress(share);
            healthBar.OnProgressChanged(share);
        }
    }
}
