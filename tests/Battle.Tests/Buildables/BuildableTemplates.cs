using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Engine.Physics;
using NSubstitute;

namespace Ironwake.Tests.Buildables;

/// <summary>Builds the smallest object tree around a building or unit that can live in a battle.</summary>
internal static class BuildableTemplates
{
    /// <summary>A copy in the active scene, ready to be activated.</summary>
    /// <param name="equip">Adds more to the buildable's own object.</param>
    public static TBuildable Create<TBuildable>(
        TBuildable buildable, Vector2? sizeInM = null, Action<SceneObject>? equip = null)
        where TBuildable : Target, IBuildable
    {
        SceneObject wrapper = Build(buildable, sizeInM ?? new Vector2(2, 1));
        equip?.Invoke(buildable.SceneObject);
        GameHost.Current.Scenes.Active.Add(wrapper);
        buildable.StaticInitialise(wrapper, wrapper.GetComponentInChildren<HealthBarController>()!);
        buildable.Initialise(Substitute.For<IBattleSelection>());
        return buildable;
    }

    /// <summary>The dormant tree: the wrapper with the health bar, and the buildable with its progress below it.</summary>
    public static SceneObject Build(Target buildable, Vector2 sizeInM)
    {
        SceneObject wrapper = new(buildable.GetType().Name);
        SceneObject body = wrapper.AddChild("Body");
        body.AddComponent(buildable);
        body.AddComponent(new SpriteRenderer());
        body.AddComponent(new BoxShape(sizeInM));

        body.AddChild("PuzzleRootPoint", new Vector2(0, -sizeInM.Y / 2));

        SceneObject progress = body.AddChild("Progress");
        progress.AddComponent(new BuildableProgressController(
            progress.AddComponent(new FillImage(new DrawnSprite("Silhouette", sizeInM, static _ => { }))), progress.AddComponent(new SpriteRenderer())));

        SceneObject healthBar = wrapper.AddChild("HealthBar", new Vector2(0, 1));
        healthBar.AddComponent(new HealthBarController(
            healthBar.AddComponent(new SpriteRenderer()),
            healthBar.AddComponent(new FillImage()),
            healthBar.AddChild("VariantIcon").AddComponent(new SpriteRenderer()))
        {
            HideWhenFull = true,
        });
        return wrapper;
    }
}
