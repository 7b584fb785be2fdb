/*
 * Activates a fixed number of drones scattered round a parent object, then switches on their
 * sound. The navigation god's own Setup runs first.
 */
using Ironwake.Cruisers.Drones.Feedback;
using Ironwake.Effects;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Properties;

namespace Ironwake.Scenes.Test.Effects;

/// <summary>A swarm of builder drones and its sound, which fades as the camera leaves.</summary>
internal sealed class DronesTestGod : NavigationTestGod
{
    /// <summary>
    /// Public because the Drones scene compares its count of running drones with it.
    /// </summary>
    public const int NumOfDrones = 10;

    private const float SpawnRadiusInM = 0.5f;

    /// <summary>The middle of the swarm.</summary>
    public required SceneObject ParentObject { get; init; }

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        for (int i = 0; i < NumOfDrones; i++)
            PrefabFactory.GetDrone().Activate(new DroneActivationArgs(RandomisePosition(ParentObject.Transform.Position2D), Faction.Blues));

        // The flag starts false and turns true only after the initialiser has been given it, so
        // the change happens while the feedback already holds the property.
        SettableBroadcastingProperty<bool> hasActiveDrones = new(false);
        Find<DroneSoundFeedbackInitialiser>().Initialise(new BroadcastingProperty<bool>(hasActiveDrones));
        hasActiveDrones.Value = true;
    }

    /// <summary>
    /// Each axis is drawn on its own, so the swarm fills a square, not a circle.
    /// </summary>
    private Vector2 RandomisePosition(Vector2 centre) =>
        new(RandomGenerator.RangeFromCenter(centre.X, SpawnRadiusInM), RandomGenerator.RangeFromCenter(centre.Y, SpawnRadiusInM));
}
