using Ironwake.Engine.Physics;
using Ironwake.Targets.TargetDetectors;

namespace Ironwake.Scenes.Test.Targets;

internal sealed class DetectorScenes() : SceneFamily("Detectors")
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("DestroyedTriggerExit", stage =>
            {
                SceneObject detector = stage.AddBox("Detector", x: 0, y: 0, width: 0.3f, height: 0.3f);
                detector.AddComponent<CircleShape>();
                return new DestroyedTriggerExitTestGod
                {
                    Ship = stage.Place(Units.AttackBoat, x: -8),
                    Detector = detector.AddComponent<CircleTargetDetectorController>(),
                };
            })
            .Within(10, "the boat enters", god => god.NumOfEntries == 1 && god.NumOfExits == 0)
            .Then(god => god.DestroyShip())
            .Throughout(3, "it has left at once, and once only", god => god.NumOfEntries == 1 && god.NumOfExits == 1),
    ];
}
