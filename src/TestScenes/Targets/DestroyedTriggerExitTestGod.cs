/*
 * Counts the entries and exits that a detector reports, so that a scene can check that a destroyed
 * boat leaves once. Setup begins the boat, then starts the detector.
 */
using Ironwake.Targets.TargetDetectors;

namespace Ironwake.Scenes.Test.Targets;

/// <summary>A boat is destroyed inside a detector's circle, which must report that it has left.</summary>
internal sealed class DestroyedTriggerExitTestGod : TestGodBase
{
    private const float RadiusInM = 3.5f;

    public required IUnit Ship { get; init; }

    public required CircleTargetDetectorController Detector { get; init; }

    public int NumOfEntries { get; private set; }

    public int NumOfExits { get; private set; }

    public void DestroyShip() => Ship.TakeDamage(Ship.MaxHealth, damageSource: null);

    protected override void Setup(Helper helper)
    {
        Begin(Ship, Faction.Reds);
        // Subscribed before StartDetecting, so that no report is missed.
        Detector.TargetEntered += (_, _) => NumOfEntries++;
        Detector.TargetExited += (_, _) => NumOfExits++;
        Detector.Initialise(RadiusInM);
        Detector.StartDetecting();
    }
}
