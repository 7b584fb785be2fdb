/*
 * Checks how a BoostableGroup multiplies the boosts from its lists of providers into its
 * boostables. xUnit builds the class anew for each test, so each starts with one boostable and a
 * single boost of 1.5, whose list is in the group twice.
 */
using System.Collections.ObjectModel;
using Ironwake.Buildables.Boost;

namespace Ironwake.Tests.Buildables;

public sealed class BoostTests
{
    private readonly BoostableGroup _group = new();
    private readonly Boostable _boostable = new(1);
    private readonly ObservableCollection<IBoostProvider> _near = [new BoostProvider(1.5f)];
    private readonly ObservableCollection<IBoostProvider> _everywhere = [];

    public BoostTests()
    {
        _group.AddBoostable(_boostable);
        _group.AddBoostProvidersList([_near, _everywhere, _near]);
    }

    [Fact]
    public void BoostsMultiplyAndEachCountsOnce()
    {
        Assert.Equal(1.5f, _boostable.BoostMultiplier);

        _everywhere.Add(new BoostProvider(2));
        // The provider of 1.5 is now in both lists, yet the product is 1.5 × 2 = 3 and not 4.5.
        _everywhere.Add(_near[0]);
        Assert.Equal(3, _boostable.BoostMultiplier);

        _everywhere.RemoveAt(0);
        Assert.Equal(1.5f, _boostable.BoostMultiplier);
    }

    [Fact]
    public void WhatLeavesTheGroupKeepsItsLastBoost()
    {
        Boostable other = new(1);
        _group.AddBoostable(other);
        Assert.True(_group.RemoveBoostable(_boostable));
        _everywhere.Add(new BoostProvider(2));
        _group.CleanUp();
        _everywhere.Add(new BoostProvider(2));

        // The first left before the 2 arrived and keeps 1.5. The other reached 1.5 × 2 = 3, and
        // the 2 added after CleanUp no longer takes it to 6.
        Assert.Equal((1.5f, 3), (_boostable.BoostMultiplier, other.BoostMultiplier));
    }
}
