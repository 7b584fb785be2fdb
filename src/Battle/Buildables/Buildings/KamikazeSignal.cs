using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Engine;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables.Buildings;

/// <summary>Sounds once, when it is complete: every aircraft in the sky, the enemy's too, dives at the enemy's cruiser.</summary>
public sealed class KamikazeSignal(BuildingSettings settings) : Building(settings)
{
    protected override void OnBuildableCompleted()
    {
        base.OnBuildableCompleted();
        if (!FactoryProvider.Role.IsSimulating)
            return;

        if (!EnemyCruiser.Exists())
        {
            Log.Warning("KamikazeSignal: EnemyCruiser is null, cannot trigger kamikaze");
            return;
        }

        foreach (AircraftController aircraft in GameHost.Current.Scenes.FindAll<AircraftController>())
        {
            if (aircraft is { BuildableState: BuildableState.Completed, IsDestroyed: false, SceneObject.Tag: StageObjectTags.AIRCRAFT })
                aircraft.Kamikaze(EnemyCruiser);
        }
    }
}
