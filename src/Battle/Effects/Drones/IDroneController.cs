using Ironwake.Buildables;
using Ironwake.Utils.BattleScene.Pools;

namespace Ironwake.Effects.Drones;

/// <summary>A builder drone that the player sees.</summary>
public interface IDroneController : IPoolable<DroneActivationArgs>
{
    event EventHandler? Activated;

    Faction Faction { get; }

    void Deactivate();
}
