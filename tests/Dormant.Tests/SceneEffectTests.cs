using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Tests;
using Ironwake.UI;

namespace Ironwake.Tests.Effects;

/// <summary>The small components that change what else is on their object or in their scene.</summary>
public sealed class SceneEffectTests : HostFixture
{
    private const float RunInS = 0.1f;

    private static readonly ParticleSettings ShortRun = new() { DurationInS = RunInS, LifetimeInS = RunInS };

    [Fact]
    public void ParticlesPlayAgainAndAgainWithAllTheirLooks()
    {
        ParticleSettings[] looks = [ShortRun with { DurationInS = RunInS / 2 }, ShortRun with { DurationInS = RunInS / 4 }];
        ParticleSystem system = Host.Scenes.Active.Create("Sparks").AddComponent(new ParticleSystem(ShortRun));
        system.SceneObject.AddComponent(new RandomParticleMaterial { Materials = looks });
        HashSet<ParticleSettings> seen = [];
        system.Stopped += (_, _) => seen.Add(system.Settings);
        system.Play();

        Advance(600);

        Assert.Superset(looks.ToHashSet(), seen);
    }

    [Fact]
    public void ASubEmitterLeavesItsEndToTheSystemAboveIt()
    {
        ParticleSystem leader = Host.Scenes.Active.Create("Blast").AddComponent(new ParticleSystem(ShortRun));
        ParticleSystem follower = leader.SceneObject.AddChild("Debris").AddComponent(new ParticleSystem(ShortRun));
        follower.SceneObject.AddComponent<SubEmitterForceNoStopActions>();
        List<object?> reporters = [];
        leader.Stopped += (sender, _) => reporters.Add(sender);
        follower.Stopped += (sender, _) => reporters.Add(sender);
        leader.Play();

        Advance(60);

        Assert.Equal([leader], reporters);
    }

    [Fact]
    public void AButtonStopsTheParticlesOfTheStageAlone()
    {
        Scene scene = Host.Scenes.Active;
        ParticleSystem[] systems =
        [
            .. ((string[])["Stage", "Sky"]).Select(name =>
                scene.Create(name).AddChild("Smoke").AddComponent(new ParticleSystem(ShortRun with { IsLooping = true }))),
        ];
        Array.ForEach(systems, system => system.Play());
        Button button = scene.AddCanvas("Tools").AddButton("Stop", () => { }).Stretch();
        button.SceneObject.AddComponent(new StopParticlesOnStage { Button = button });
        Advance(2);

        Host.ClickAt(new(200, 200));

        Assert.Equal([false, true], systems.Select(system => system.IsEmitting));
    }

    [Fact]
    public void CopiesOfAnAnimationDoNotMoveInStep()
    {
        float[] poses = new float[2];
        foreach (int copy in (int[])[0, 1])
        {
            SceneObject flag = Host.Scenes.Active.Create("Flag");
            flag.AddComponent(new Animator(new AnimationClip("Waving", 10, time => poses[copy] = time) { IsLooping = true }));
            flag.AddComponent<RandomAnimatorStart>();
        }

        Advance(2);

        Assert.NotEqual(poses[0], poses[1]);
    }
}
