using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Tests.Buildables;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Fetchers.Cache;
using NSubstitute;

namespace Ironwake.Tests.Utils.Fetchers;

public sealed class CreationTests : TemplateFixture
{
    private static readonly BuildingKey Key = StaticPrefabKeys.Buildings.Mortar;

    public CreationTests() => RegisterBuilding(Key);

    [Fact]
    public void ABuildingIsACopyThatWaitsHidden()
    {
        PrefabFactory.UIManager = Substitute.For<IBattleSelection>();
        IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(Key);
        template.Buildable.BuildTimeInS = 99;

        IBuilding building = PrefabFactory.CreateBuilding(template);

        Assert.Equal((true, false), (building.IsInitialised, template.Buildable.IsInitialised));
        Assert.Equal((true, false), (building.IsInScene, template.Buildable.IsInScene));
        Assert.NotEqual(99, building.BuildTimeInS);
        Assert.False(Assert.Single(Host.Scenes.Active.Roots).IsActive);
    }

    [Fact]
    public void ABuildingIsFoundByTheNamesOfItsTemplate()
    {
        BuildingNameToKey keys = new([Key], PrefabFactory.GetNames);

        Assert.Same(Key, keys.GetKey(PrefabFactory.GetBuildingWrapperPrefab(Key).Buildable.Name));
        Assert.Same(Key, keys.GetKey(nameof(TestBuilding)));
    }

    [Fact]
    public void OnlyTheFirstOfWhatIsUnlockedLoadsAhead()
    {
        TakeMainThread();
        StaticData.Initialise();
        GameModel game = StaticData.InitialGameModel;
        foreach (BuildingKey key in game.UnlockedBuildings.Take(2))
            RegisterBuilding(key);

        // Nothing else is registered, so a third load would fail.
        Task load = PrefabFactory.WarmupLoadoutBuildingsAndUnitsFirstBatchAsync(game, maxBuildings: 2, maxUnits: -1);
        Advance(3);

        Assert.True(load.IsCompletedSuccessfully);
        Assert.True(PrefabCache.Buildings.TryGetPrefab(game.UnlockedBuildings[1], out _));
    }

    private void RegisterBuilding(BuildingKey key) => Host.Assets.RegisterTemplate(PrefabFetcher.GetAddress(key), () =>
    {
        SceneObject wrapper = BuildableTemplates.Build(new TestBuilding(), Vector2.One);
        wrapper.AddComponent<BuildingWrapper>();
        return wrapper;
    });
}
