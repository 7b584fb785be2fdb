/*
 * Checks what a building has beyond a plain buildable: its place on a slot, its variant, its menu
 * group and its immunity. The constructor puts one slot into the active scene. Most tests create a
 * TestBuilding from the templates, and those that need it live activate it with Args, which ties
 * it to that slot and the shared cruiser. The menu test works with substitutes alone.
 */
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine.Tests;
using Ironwake.UI;
using Ironwake.Utils.Factories;
using NSubstitute;

namespace Ironwake.Tests.Buildables;

public sealed class BuildingTests : HostFixture
{
    private readonly ICruiser _cruiser = Substitute.For<ICruiser>();
    private readonly IDoubleClickHandler<IBuilding> _doubleClicks = Substitute.For<IDoubleClickHandler<IBuilding>>();
    private readonly Slot _slot;

    public BuildingTests()
    {
        _slot = Host.Scenes.Active.Create("Slot").AddComponent(new Slot(new SlotSettings()));
    }

    public override void Dispose()
    {
        // The catalogue provider is static, so what one test leaves in it would reach the next.
        // xUnit calls Dispose after each test.
        DisplayCatalogProvider.Reset();
        base.Dispose();
    }

    [Fact]
    public void ABuildingOnASlotMovesWithItAndIsBoostedThere()
    {
        TestBuilding building = BuildableTemplates.Create(new TestBuilding());
        building.Activate(Args(new EnemyVariantChooser()));

        building.Position = new Vector2(3, 2);
        // The building was placed at (3, 2), so the slot's shift of 5 upwards must carry it to (3,
        // 7).
        _slot.Transform.Position2D += new Vector2(0, 5);
        Assert.Equal(new Vector2(3, 7), building.Position);

        _slot.BoostProviders.Add(new BoostProvider(2));
        Assert.Equal(2, building.Boosted.BoostMultiplier);
    }

    [Theory]
    [InlineData(5, BuildingCategory.Tactical, true)]
    [InlineData(6, BuildingCategory.Tactical, false)]
    [InlineData(1, BuildingCategory.Ultra, false)]
    public void AMenuHasRoomForFiveBuildingsOfItsOwnCategory(int numOfBuildings, BuildingCategory category, bool isPossible)
    {
        IBuildableWrapper<IBuilding> building = Substitute.For<IBuildableWrapper<IBuilding>>();
        building.Buildable.Category.Returns(category);
        // The group checks its buildings in its constructor, so the exception is recorded and
        // compared with the expected outcome. The list repeats one substitute, so only the number
        // and the category differ between cases.
        Exception? fault = Record.Exception(
            () => new BuildingGroup(BuildingCategory.Tactical, [.. Enumerable.Repeat(building, numOfBuildings)], "Tactical", ""));
        Assert.Equal(isPossible, fault is null);
    }

    [Fact]
    public void AVariantLastsForOneLife()
    {
        // The static data must be loaded before its variants can be searched.
        StaticData.Initialise();
        int variant = StaticData.Variants.First(variant => variant.Parent == ParentBuildable.Mortar).Index;
        TestVariants.Set(variant, new StatVariant { MaxHealthMultiplier = 1.5f });
        IVariantChooser chooser = Substitute.For<IVariantChooser>();
        // The chooser answers the variant at the first call and no variant after that. The second
        // activation must therefore ask again, and the maximum goes from 100 × 1.5 = 150 back to
        // 100.
        chooser.ChooseBuildingVariant(nameof(TestBuilding)).Returns(variant, VariantFeatureFlags.NoVariantIndex);
        TestBuilding building = BuildableTemplates.Create(new TestBuilding());

        building.Activate(Args(chooser));
        Assert.Equal((variant, 150), (building.VariantIndex, building.MaxHealth));
        building.Destroy();

        building.Activate(Args(chooser));
        Assert.Equal((VariantFeatureFlags.NoVariantIndex, 100), (building.VariantIndex, building.MaxHealth));
    }

    [Fact]
    public void ABuildingIsSafeUntilItsLastShieldIsDown()
    {
        TestBuilding building = BuildableTemplates.Create(new TestBuilding());
        building.SetBuildingImmunity(true);
        // Immunity is counted and not just switched: two calls with true need two with false
        // before it ends.
        building.SetBuildingImmunity(true);

        building.SetBuildingImmunity(false);
        Assert.True(building.IsBuildingImmune);

        building.SetBuildingImmunity(false);
        Assert.False(building.IsBuildingImmune);
    }

    private BuildingActivationArgs Args(IVariantChooser variants) => new(
        _cruiser, Substitute.For<ICruiser>(), new CruiserSpecificFactories { VariantChooser = variants }, _slot, _doubleClicks);
}
