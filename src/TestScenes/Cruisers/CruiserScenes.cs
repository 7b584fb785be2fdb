/*
 * Describes the test scenes about cruisers: their deaths, how buildings sit in their slots, slot
 * boosts, slot replacement, and a click on a plain box. Each entry pairs a build step, which fills
 * a stage and returns the scene's god, with chained expectations that are put to that god in
 * order. The two board scenes share one row of hulls and one chosen view, while the others place a
 * single hull or box.
 */
using Ironwake.Effects;
using Ironwake.Engine.Physics;

namespace Ironwake.Scenes.Test.Cruisers;

internal sealed class CruiserScenes() : SceneFamily("Cruisers")
{
    /// <summary>
    /// Distance between neighbours in a row, and also the side of each region's click area, so the
    /// two must change together.
    /// </summary>
    private const float SpacingInM = 36;

    /// <summary>Bosses have no slots, and go down as ships do.</summary>
    private static IEnumerable<(int Number, HullKey Key)> OrdinaryHulls =>
        Hulls.AllKeys.Except([Hulls.ManOfWarBoss, Hulls.DerivozaBoss]).Index();

    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("AllDeaths", stage =>
            {
                // The bosses are left out before the numbering, so the places run 0, 36, 72 and on
                // without a gap.
                foreach ((int number, HullKey key) in OrdinaryHulls)
                    stage.PlaceDeath(key, number * SpacingInM);
                LookAtTheFirstThree(stage);
                return new AllCruiserDeathsTestGod();
            })
            .After(30, "every wreck is still in sight", god =>
                god.SceneObject.Scene!.FindAll<CruiserDeathExplosion>().Count == OrdinaryHulls.Count()),

        Scene("SmartSlotPlacement", stage =>
            {
                // Each hull gets a stage and a switched-off camera of its own, which the region's
                // controller later looks up among its children.
                foreach ((int number, HullKey key) in OrdinaryHulls)
                    stage.AddScenario(number * SpacingInM, region => CreateRegion(region, key));
                LookAtTheFirstThree(stage);
                return new SmartSlotPlacementTestGod
                {
                    DeckSlotBuilding = PrefabKeyName.Building_SamSite,
                    PlatformSlotBuilding = PrefabKeyName.Building_Artillery,
                    MastSlotBuilding = PrefabKeyName.Building_ControlTower,
                };
            })
            .Within(5, "a building stands well on every slot of every hull", god => god.Slots.All(SmartSlotPlacementTestGod.IsWellFilled))
            .Then(_ => SmartSlotPlacementTestGod.ReportMisfits())
            .Then(god => god.Find<CruiserRegionController>().OnPointerClick(default!))
            .After(0, "a click shows one hull alone", god => god.Find<CruiserRegionController>().IsShown),

        Scene("SlotBoosters", stage =>
            {
                // The god looks for slots in the whole scene as soon as it is created, so the hull
                // has to be on the stage before the god is returned.
                stage.Place(Hulls.Trident, x: 0);
                return new SlotBoostersTestGod();
            })
            .After(0.1f, "every slot shows a double boost", god =>
                god.Slots.All(slot => slot.SceneObject.GetChild("BoostFeedback/DoubleBoostEffect").IsActive)),

        Scene("SlotReplacer", stage =>
            {
                stage.Place(Hulls.Trident, x: 0);
                return new SlotReplacer();
            })
            .After(0.1f, "new slots have taken the place of all old ones", god =>
                !god.Replaced.Any(slot => slot.Exists())
                && god.Slots.Select(slot => (slot.Type, slot.Index)).SequenceEqual(god.Replaced.Select(slot => (slot.Type, slot.Index)))),

        Scene("LittleCruiser", stage =>
            {
                SceneObject cruiser = stage.AddBox("LittleCruiser", x: 0, y: -0.5f, width: 5, height: 2);
                // AddBox only draws, so this shape of the same 5 by 2 metres gives the click
                // something to land on.
                cruiser.AddComponent(new BoxShape(new Vector2(5, 2)));
                cruiser.AddComponent<LittleCruiserController>();
                return new SandboxTestGod();
            })
            .ThenClick(god => god.SceneObject.Scene!.Find<LittleCruiserController>()!),
    ];

    /// <summary>
    /// Centres on the second hull, at 36, with the first at 0 and the third at 72 on either side.
    /// The view reaches from -14 to 46 in height. Choosing it keeps the camera from being fitted to
    /// the whole row.
    /// </summary>
    private static void LookAtTheFirstThree(Stage stage) => stage.Look(x: SpacingInM, y: 16, viewHeightInM: 60);

    private static CruiserRegionController CreateRegion(Stage region, HullKey key)
    {
        region.Place(key, x: 0);
        // The square reaches 18 metres to each side of the hull's origin, so neighbouring regions
        // meet without a gap between their click areas.
        region.Root.AddComponent(new BoxShape(new Vector2(SpacingInM)));
        return new CruiserRegionController();
    }
}
