namespace Ironwake.Scenes.Test.Basics;

internal sealed class BasicScenes() : SceneFamily("Basics")
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("SinkingTarget", stage => new SinkingTargetTestGod
            {
                Cruiser = stage.Place(Hulls.Trident, x: -10),
                Target = stage.AddTarget(TargetType.Ships, Faction.Blues, x: 10, y: -1, width: 3, health: 500),
            })
            .Throughout(4.5f, "the target stands four blows", god => !god.Target.IsDestroyed)
            .Within(1, "the fifth destroys it", god => god.Target.IsDestroyed)
            .Then(god => god.HitCruiser())
            .After(0, "the cruiser is damaged", god => god.Cruiser.Health < god.Cruiser.MaxHealth),
    ];
}
