using Ironwake.UI.Sound;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Buildings.Factories;

/// <summary>
/// Gives its cruiser one drone after the other, up to a limit. The drones that are seen at work come from another
/// <c>DroneFactory</c>.
/// </summary>
public sealed class DroneFactory(BuildingSettings settings) : DroneProvider(settings)
{
    private const float SecondsPerMinute = 60;

    private float _timeSinceLastDroneInS;

    public required float DronesPerMinute { get; init; }

    public required int MaxDrones { get; init; }

    protected override void ResetToTemplate()
    {
        base.ResetToTemplate();
        _timeSinceLastDroneInS = 0;
    }

    protected override void OnStep()
    {
        if (BuildableState != BuildableState.Completed || TotalDronesProvided >= MaxDrones || !FactoryProvider.Role.IsSimulating)
            return;

        _timeSinceLastDroneInS += Time.DeltaTime;
        if (_timeSinceLastDroneInS < SecondsPerMinute / DronesPerMinute)
            return;

        _timeSinceLastDroneInS = 0;
        ProvideDrones(1);
    }

    protected override void OnMoreDrones() =>
        CruiserSpecificFactories.BuildableEffectsSoundPlayer.PlaySound(PrioritisedSoundKeys.Completed.Buildings.DroneStation);
}
