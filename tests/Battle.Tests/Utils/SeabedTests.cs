using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Tests;
using Ironwake.Utils.BattleScene;
using NSubstitute;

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
        ITarget aircraft = Substitute.For<ITarget, ISeabedImpactable>();
        Sink("Wing").AddComponent(new Proxy(aircraft));
        Sink("Crate");
        Advance(180);

        Assert.Equal(1, wreck.Impacts);
        ((ISeabedImpactable)aircraft).Received(1).OnHitSeabed();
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

    private sealed class Wreck : SceneComponent, ISeabedImpactable
    {
        public int Impacts { get; private set; }

        public void OnHitSeabed() => Impacts++;
    }

    private sealed class Proxy(ITarget target) : SceneComponent, ITargetProxy
    {
        public ITarget Target { get; } = target;
    }
}
