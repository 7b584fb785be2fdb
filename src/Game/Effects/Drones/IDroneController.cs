using Ironwake.Buildables;

namespace Ironwake.Effects.Drones;

/// <summary>A builder drone that the player sees.</summary>
public interface IDroneController
{
    event EventHandler? Activated;

    Faction Faction { get; }

    void Deactivate();
}
