/*
 * Tests a hull's slots: how they are found, filled, cleared, tapped, boosted and highlighted.
 * AddSlot builds the scene objects of a slot under _hull, and InitialiseHull then adds the
 * wrapper, which gathers them and returns the accessor. Slots must therefore be added before the
 * hull is initialised. Buildings are substitutes whose events the tests raise, and Advance moves
 * the host's time on by frames where a wreck has to disappear.
 */
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Orders;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Tests;
using Ironwake.Utils.Factories;
using NSubstitute;

namespace Ironwake.Tests.Cruisers.Slots;

public sealed class SlotTests : HostFixture
{
    private const int FramesInASecond = 60;

    private readonly ICruiser _cruiser = Substitute.For<ICruiser>();
    private readonly SceneObject _hull = new("Hull");

    public override void Dispose()
    {
        // The mode is static and would outlast this test, so it is put back before the host goes.
        ApplicationModel.Mode = GameMode.Campaign;
        base.Dispose();
    }

    [Fact]
    public void HullsThatFightAsOneOfferTheirSlotsHullByHull()
    {
        Slot[] decks = [AddSlot(SlotType.Deck, 1), AddSlot(SlotType.Deck, 2)];
        InitialiseHull();
        // Gives each slot type an entry, empty for all but the deck, so that a lookup of another
        // type finds a list.
        SlotAccessor Hull(Slot deck) => new(Enum.GetValues<SlotType>().ToDictionary(
            type => type, IReadOnlyList<Slot> (type) => type == SlotType.Deck ? [deck] : []));
        SlotWrapperController counter = _hull.GetRequiredComponent<SlotWrapperController>();

        // The order of the accessors decides, not the index: the deck with index 2 comes first
        // because its hull does.
        Assert.Equal([decks[1], decks[0]], new CompositeSlotAccessor(Hull(decks[1]), Hull(decks[0])).GetFreeSlots(SlotType.Deck));
        // The same counter stands for both hulls, so its two decks count twice.
        Assert.Equal(4, new CompositeSlotNumProvider(counter, counter).GetSlotCount(SlotType.Deck));
    }

    [Fact]
    public void SlotsAreFoundByWhatABuildingNeeds()
    {
        AddSlot(SlotType.Deck, 3, BuildingFunction.AntiShip);
        AddSlot(SlotType.Deck, 2, BuildingFunction.AntiAir);
        AddSlot(SlotType.Deck, 4);
        AddSlot(SlotType.Bow, 1);
        SlotAccessor accessor = InitialiseHull();
        SlotSpecification antiShip = new(SlotType.Deck, BuildingFunction.AntiShip, PreferFromFront: true);

        Slot bow = accessor.GetAllSlots(SlotType.Bow)[0];
        // Neighbours are found by index across types: the bow at 1 borders on the deck at 2.
        Assert.Equal([2f], bow.NeighbouringSlots.Select(slot => slot.Index));
        Assert.Equal([2f, 3f, 4f], accessor.GetAllSlots(SlotType.Deck).Select(slot => slot.Index));
        Assert.All(accessor.GetEverySlot(), slot => Assert.False(slot.IsVisible));

        // Slots for AntiShip (3) and Generic (4) both suit the building; the preference then picks
        // the lower or the higher index. The AntiAir slot at 2 is passed over.
        Assert.Equal(3, accessor.GetFreeSlot(antiShip).Index);
        Assert.Equal(4, accessor.GetFreeSlot(antiShip with { PreferFromFront = false }).Index);
        accessor.GetFreeSlot(antiShip).SetBuilding(CreateBuilding());
        accessor.GetFreeSlot(antiShip).SetBuilding(CreateBuilding());
        Assert.False(accessor.IsSlotAvailable(antiShip));
        // With 3 and 4 taken, the AntiAir slot is the one deck left. The player may use it,
        // although GetFreeSlot refuses it.
        Assert.True(accessor.IsSlotAvailableForPlayer(antiShip));
        InvalidOperationException error = Assert.Throws<InvalidOperationException>(() => accessor.GetFreeSlot(antiShip));
        Assert.Contains("SlotAffinities=[AntiAir(free=True), AntiShip(free=False), Generic(free=False)]", error.Message);
        // A type the hull doesn't have gives false instead of an exception.
        Assert.False(accessor.IsSlotAvailable(new SlotSpecification(SlotType.Mast, BuildingFunction.Generic, false)));
    }

    [Theory]
    [InlineData(false, 12.5f, 2)]
    [InlineData(true, -5.5f, 2)]
    public void ABuildingStandsWithItsRootOnTheSlot(bool isMirrored, float expectedX, float expectedY)
    {
        Slot slot = AddSlot(SlotType.Deck, 1);
        _hull.Transform.Position2D = new Vector2(isMirrored ? 3 : 4, 0);
        _hull.Transform.Rotation = new Rotation(0, isMirrored);
        InitialiseHull();
        IBuilding building = CreateBuilding(middle: new Vector2(100, 51), root: new Vector2(100.5f, 50));

        // Set before the building is placed, as placing it is what turns the offset round on a
        // mirrored hull.
        building.HealthBar.Offset = new Vector2(2, 1);

        slot.SetBuilding(building);

        Assert.Equal(new Vector2(isMirrored ? -2 : 2, 1), building.HealthBar.Offset);
        Assert.Equal(new Vector2(expectedX, expectedY), building.Position);
        Assert.Equal(isMirrored, building.Rotation.IsMirrored);
    }

    [Fact]
    public void AWreckKeepsItsPlaceForASecondUnlessSomethingTakesOver()
    {
        Slot slot = AddSlot(SlotType.Deck, 1);
        InitialiseHull();

        IBuilding lost = CreateBuilding();
        slot.SetBuilding(lost);
        Destroy(lost);
        // Half a second leaves the wreck in place; the next step brings the total to one and a
        // half, past the second it stays.
        Advance(FramesInASecond / 2);
        Assert.False(slot.IsFree);
        Advance(FramesInASecond);
        Assert.True(slot.IsFree);

        IBuilding replaced = CreateBuilding(), replacement = CreateBuilding();
        slot.SetBuilding(replaced);
        Destroy(replaced);
        // Frees the slot at once. The two seconds that follow show that the removal due for the
        // old wreck doesn't take the replacement away.
        slot.ClearForReplacement();
        slot.SetBuilding(replacement);
        Advance(2 * FramesInASecond);
        Assert.Same(replacement, slot.Building.Value);
    }

    [Fact]
    public void ATapBuildsOnlyOnAFreeSlotInSight()
    {
        FactoryProvider.Orders = Substitute.For<IPlayerOrders>();
        Slot slot = AddSlot(SlotType.Deck, 1);
        InitialiseHull();
        int numOfClicks = 0;
        slot.Clicked += (_, _) => numOfClicks++;

        // The slot is hidden here, so Clicked is raised but no order is given. The drop on the
        // visible free slot gives the one order, and the last click finds the slot taken.
        slot.OnPointerClick(default);
        slot.IsVisible = true;
        slot.OnDrop(default);
        slot.SetBuilding(CreateBuilding());
        slot.OnPointerClick(default);

        Assert.Equal(3, numOfClicks);
        FactoryProvider.Orders.Received(1).Give(Arg.Is<Order>(order => ((Order.PlaceBuilding)order).Slot == slot.Id));
    }

    [Fact]
    public void BoostersShowOnlyWhereTheyHaveSomethingToBoost()
    {
        Slot slot = AddSlot(SlotType.Deck, 1);
        InitialiseHull();
        SceneObject single = slot.SceneObject.GetChild("BoostFeedback/SingleBoostEffect");
        SceneObject twofold = slot.SceneObject.GetChild("BoostFeedback/DoubleBoostEffect");
        // A provider without a building to boost shows nothing; the effect appears when the
        // boostable building arrives.
        slot.BoostProviders.Add(Substitute.For<IBoostProvider>());
        Assert.False(single.IsActive);

        IBuilding building = CreateBuilding();
        building.IsBoostable.Returns(true);
        slot.SetBuilding(building);
        Assert.True(single.IsActive);

        slot.BoostProviders.Add(Substitute.For<IBoostProvider>());
        // The second provider swaps the effects rather than adding to them, so just one is shown.
        Assert.Equal((false, true), (single.IsActive, twofold.IsActive));

        slot.SetBuilding(null);
        Assert.False(twofold.IsActive);
    }

    [Fact]
    public void ThePlayerSeesWhereTheChosenBuildingCanGo()
    {
        Slot taken = AddSlot(SlotType.Deck, 1), free = AddSlot(SlotType.Deck, 2), other = AddSlot(SlotType.Mast, 3);
        SlotAccessor accessor = InitialiseHull();
        SlotHighlighter highlighter = new(accessor, new FreeSlotFilter());
        SlotSpecification deck = new(SlotType.Deck, BuildingFunction.Generic, true);
        IBuilding building = CreateBuilding();
        building.SlotSpecification.Returns(deck);
        taken.SetBuilding(building);

        Assert.True(highlighter.HighlightAvailableSlots(deck));
        Assert.Equal((false, true, false), Visible());

        free.SetBuilding(CreateBuilding());
        free.ControlBuildingPlacementFeedback(active: true);
        // No deck is free now, so this returns false, whereas HighlightSlots shows the decks
        // whether they are taken or not.
        Assert.False(highlighter.HighlightAvailableSlots(deck));
        highlighter.HighlightSlots(deck);
        Assert.Equal((true, true, false), Visible());

        highlighter.UnhighlightSlots();
        highlighter.HighlightedSlot = other;
        Assert.Equal((false, false, true), Visible());
        // Shows the building's slot and hides the mast, which was highlighted before.
        highlighter.HighlightBuildingSlot(building);
        Assert.Equal((true, false, false), Visible());
        // There is no bow, but the earlier highlight is still cleared.
        highlighter.HighlightAvailableSlots(new SlotSpecification(SlotType.Bow, BuildingFunction.Generic, true));
        Assert.Equal((false, false, false), Visible());

        (bool, bool, bool) Visible() => (taken.IsVisible, free.IsVisible, other.IsVisible);
    }

    [Fact]
    public void APlaceIsOfferedAgainWhenTheWreckHasGone()
    {
        Slot slot = AddSlot(SlotType.Deck, 1);
        SlotHighlighter highlighter = new(InitialiseHull(), new FreeSlotFilter());
        IBuilding building = CreateBuilding();
        slot.SetBuilding(building);
        Assert.False(highlighter.HighlightAvailableSlots(new SlotSpecification(SlotType.Deck, BuildingFunction.Generic, true)));

        // The earlier request found no free slot but still stands: once the wreck has gone, the
        // slot lights up without a new call.
        Destroy(building);
        Assert.False(slot.IsVisible);
        Advance(2 * FramesInASecond);
        Assert.True(slot.IsVisible);
    }

    private static IBuilding CreateBuilding(Vector2 middle = default, Vector2 root = default)
    {
        IBuilding building = Substitute.For<IBuilding>();
        // The slot assigns Position when it places the building, and the substitute returns the
        // assigned value from then on.
        building.Position.Returns(middle);
        building.PuzzleRootPoint.Returns(root);
        // A real health bar, because its Offset has to keep what the slot writes to it.
        building.HealthBar.Returns(new HealthBarController(new SpriteRenderer(), new FillImage(), new SpriteRenderer()));
        return building;
    }

    private static void Destroy(IBuilding building) =>
        building.Destroyed += Raise.EventWith(building, new DestroyedEventArgs(building));

    private Slot AddSlot(SlotType type, float index, BuildingFunction affinity = BuildingFunction.Generic)
    {
        // All slots lie at the same place on the hull, so their order can come from Index alone.
        // The children below carry the names by which the slot's parts are looked up.
        SceneObject slotObject = _hull.AddChild($"{type} {index}", new Vector2(9, 1));
        SceneObject image = slotObject.AddChild("SlotImage");
        image.AddComponent(new SpriteRenderer());
        image.AddChild("BuildingPlacedFeedback").AddComponent(new ParticleSystem(new ParticleSettings()));
        image.AddChild("BuildingPlacementBeacon");
        slotObject.AddChild("BuildingPlacementPoint");
        slotObject.AddChild("BoostFeedback").AddChild("SingleBoostEffect");
        slotObject.GetChild("BoostFeedback").AddChild("DoubleBoostEffect");
        return slotObject.AddComponent(new QuietSlot(new SlotSettings { Type = type, Index = index, Affinity = affinity }));
    }

    private SlotAccessor InitialiseHull()
    {
        Host.Scenes.Active.Add(_hull);
        SlotWrapperController wrapper = _hull.AddComponent(new SlotWrapperController());
        // StaticInitialise has to run before Initialise, which hands out the accessor for the
        // cruiser.
        wrapper.StaticInitialise();
        return wrapper.Initialise(_cruiser);
    }

    /// <summary>Needs no templates of explosions.</summary>
    private sealed class QuietSlot(SlotSettings settings) : Slot(settings)
    {
        protected override void ShowExplosion() { }
    }
}
