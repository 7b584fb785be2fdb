using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Tests;
using Ironwake.Utils.BattleScene.Seabed;

namespace Ironwake.Tests.Utils;

public sealed class SeabedTests : HostFixture
{
    [Fact]
    public void WhatSinksLearnsThatItHasArrivedAlsoThroughItsProxy()
    {
        SceneObject seabed = Host.Scenes.Active.Create("Seabed");
        seabed.AddComponent(new BoxShape(new Vector2(100, 1)));
        seabed.AddComponent<SeabedImpacter>();

        Wreck wreck = Sink("Wreck").AddComponent<Wreck>();
        Sink("Wing").AddComponent(new Proxy(wreck));
        Sink("Crate");
        Advance(180);

        Assert.Equal(2, wreck.Impacts);
        Assert.Empty(Errors);
    }

    private SceneObject Sink(string name)
    {
        SceneObject sinking = Host.Scenes.Active.Create(name);
        sinking.Transform.Position2D = new Vector2(0, 10);
        sinking.AddComponent(new CircleShape(0.5f));
        sinking.AddComponent<Body>();
        return sinking;
    }

    private sealed class Wreck : SceneComponent, ITarget, ISeabedImpactable
    {
        public int Impacts { get; private set; }

        public void OnHitSeabed() => Impacts++;
    }

    private sealed class Proxy(ITarget target) : SceneComponent, ITargetProxy
    {
        public ITarget Target { get; } = target;
    }
}
