using Ironwake.Engine;
using Ironwake.Utils.BattleScene;

namespace Ironwake.Tests.Utils;

public sealed class PoolTests
{
    private readonly Pool<Boat, string> _pool = new(() => new Boat());

    [Fact]
    public void TheItemFreedLastIsUsedFirst()
    {
        _pool.AddCapacity(1);
        Boat first = _pool.GetItem("one");
        Boat second = _pool.GetItem("two");
        Assert.Equal((0, 2), (_pool.GetPoolSize(), _pool.GetTotalCreated()));

        second.Sink();
        first.Sink();
        Assert.Equal(2, _pool.GetPoolSize());

        Assert.Same(first, _pool.GetItem("three"));
        Assert.Equal("three", first.Orders);
    }

    [Fact]
    public void WhatWasDestroyedIsNotHandedOut()
    {
        Boat boat = _pool.GetItem("one");
        boat.Sink();
        boat.IsGone = true;

        Assert.NotSame(boat, _pool.GetItem("two"));
    }

    private sealed class Boat : IPoolable<string>, IDestroyable
    {
        public event EventHandler? Deactivated;

        public string Orders { get; private set; } = "";

        public bool IsGone { get; set; }

        public void Activate(string activationArgs) => Orders = activationArgs;

        public void Sink() => Deactivated?.Invoke(this, EventArgs.Empty);
    }
}
