/*
 * Tests effects that play for a while and then rest: explosions, sinking ships, synchronised
 * particles and a shaken camera. Each test builds its effect from scene objects, starts it and
 * advances the host by frames, then checks what is left on the objects. Explosions and ship deaths
 * are activated repeatedly, since they are reused and must carry nothing over from an earlier run.
 */
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Tests;

namespace Ironwake.Tests.Effects;

public class ExplosionTests : HostFixture
{
    [Fact]
    public void AnExplosionComesBackOnceForEachActivationWhenItsLastPartHasEnded()
    {
        SceneObject root = Host.Scenes.Active.Create("Explosion");
        root.Transform.LocalScale = new Vector3(2, 2, 1);
        // The longest part stands in the middle, so neither the first nor the last in the list can
        // be taken for the one that ends last.
        foreach (float lifetime in (float[])[0.1f, 0.5f, 0.2f])
            AddParticles(root.AddChild("Part"), lifetime);
        Explosion explosion = (Explosion)root.AddComponent(new ExplosionController()).Initialise();
        int returns = 0;
        explosion.Deactivated += (_, _) => returns++;
        Assert.False(root.IsActive);

        // Scale of the activation, then the scale of the object.
        (float Scale, float Expected)[] uses = [(3, 6), (0, 0.002f), (1, 2)];
        for (int i = 0; i < uses.Length; i++)
        {
            explosion.Activate(new Vector3(5, 6, 0), uses[i].Scale);
            Assert.Equal(uses[i].Expected, root.Transform.LocalScale.X, 4);
            // At 60 frames a second, 25 frames are about 0.42 s, before the part of 0.5 s has
            // ended; 15 more make about 0.67 s.
            Advance(25);
            Assert.True(root.IsActive);
            Assert.Equal(i, returns);
            Advance(15);
            Assert.False(root.IsActive);
            Assert.Equal(i + 1, returns);
        }
    }

    [Fact]
    public void AShipSinksMirroredForTheRightSideOnlyHoweverItSankBefore()
    {
        SceneObject root = Host.Scenes.Active.Create("Ship death");
        BroadcastingAnimationController sinking = root.AddComponent<BroadcastingAnimationController>();
        // The mark calls Done, which tells the ship death that the animation is over.
        root.AddComponent(new Animator(new AnimationClip("Sinking", 0.5f, _ => { }).AddMark(1, sinking.Done)));
        ShipDeath death = root.AddComponent<ShipDeathInitialiser>().CreateShipDeath();
        int returns = 0;
        death.Deactivated += (_, _) => returns++;

        // Reds twice would show a sign that flips with each use, and Blues afterwards one that is
        // never set back.
        foreach (Faction faction in (Faction[])[Faction.Reds, Faction.Reds, Faction.Blues])
        {
            death.Activate(Vector3.Zero, faction);
            Assert.Equal(faction == Faction.Reds ? -1 : 1, root.Transform.LocalScale.X);
            Advance(40);
            Assert.False(root.IsActive);
        }

        Assert.Equal(3, returns);
    }

    [Fact]
    public void SynchronisedParticlesShareASeedThatChangesWithEachPlay()
    {
        SceneObject root = Host.Scenes.Active.Create("Effect");
        root.AddComponent<SynchronizedParticleSystemsController>();
        ParticleSystem[] systems = [AddParticles(root.AddChild("One"), 1), AddParticles(root.AddChild("Other"), 1)];
        IParticleSystemGroup group = root.AddComponent<ParticleSystemGroupInitialiser>().CreateParticleSystemGroup();

        group.Play();
        // Kept aside, because the next Play gives the systems a new seed.
        uint first = systems[0].RandomSeed;
        Assert.NotEqual(0u, first);
        Assert.Equal(first, systems[1].RandomSeed);
        group.Play();
        Assert.NotEqual(first, systems[0].RandomSeed);
    }

    [Fact]
    public void AShakenViewRestsInAPauseAndInTheEnd()
    {
        Transform view = Host.Scenes.Active.Create("Camera").AddComponent<Camera>().Transform;
        Host.Scenes.Active.Create("Blast").AddComponent(new ScreenShake { ShakeAmountInDegrees = 90 });
        // A time scale of 0 is the pause: the view rests but the shake isn't used up, as it goes
        // on when time does. The final 60 frames outlast it.
        foreach ((float timeScale, int frames, bool isShaken) in new[] { (1f, 5, true), (0, 60, false), (1, 5, true), (1, 60, false) })
        {
            Host.Clock.TimeScale.Set(TimeScale.Game, timeScale);
            Advance(frames);
            // An angle just below zero may be read as nearly 360, so the shortest turn from 0 is
            // measured.
            Assert.Equal(isShaken, MathF.Abs(Rotation.ShortestTurn(0, view.EulerAngles.Z)) > 0.001f);
        }
    }

    private static ParticleSystem AddParticles(SceneObject carrier, float lifetime)
    {
        carrier.AddComponent<BroadcastingParticleSystem>();
        // One particle at the start and a short duration, so the lifetime decides when the system
        // ends.
        return carrier.AddComponent(new ParticleSystem(new ParticleSettings
        {
            DurationInS = 0.05f, Bursts = [new ParticleBurst(0, 1)], LifetimeInS = lifetime,
        }));
    }
}
