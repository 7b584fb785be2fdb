/*
 * Describes two scenes with a boat that meets a detector: in one a step destroys it, in the other
 * a box in its way does. Both share PlaceBoatAndDetector and check for one entry and one exit.
 */
using Ironwake.Engine.Physics;
using Ironwake.Targets.TargetDetectors;

namespace Ironwake.Scenes.Test.Targets;

internal sealed class DetectorScenes() : SceneFamily("Detectors")
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("DestroyedTriggerExit", PlaceBoatAndDetector)
            .Within(10, "the boat enters", god => god.NumOfEntries == 1 && god.NumOfExits == 0)
            .Then(god => god.DestroyShip())
            .Throughout(3, "it has left at once, and once only", god => god.NumOfEntries == 1 && god.NumOfExits == 1),

        Scene("DestroyedInContact", stage =>
            {
                // The box stands at x = 0, in the midst of the circle of 3.5 m. The boat comes
                // from -8, so it has entered the circle before it touches the box.
                SceneObject destroyer = stage.AddBox("BoatDestroyer", x: 0, y: Constants.WATER_LINE);
                destroyer.AddComponent(new BoxShape(Vector2.One));
                destroyer.AddComponent<BoatDestroyerController>();
                return PlaceBoatAndDetector(stage);
            })
            .Within(15, "the boat is destroyed", god => god.Ship.IsDestroyed)
            .Throughout(3, "it has left once, however often it is hit", god => god.NumOfEntries == 1 && god.NumOfExits == 1),
    ];

    private static DestroyedTriggerExitTestGod PlaceBoatAndDetector(Stage stage)
    {
        // This small box only marks the spot; the detector gets its radius in the Setup of
        // DestroyedTriggerExitTestGod.
        SceneObject detector = stage.AddBox("Detector", x: 0, y: 0, width: 0.3f, height: 0.3f);
        detector.AddComponent<CircleShape>();
        return new DestroyedTriggerExitTestGod
        {
            Ship = stage.Place(Units.AttackBoat, x: -8),
            Detector = detector.AddComponent<CircleTargetDetectorController>(),
        };
    }
}
