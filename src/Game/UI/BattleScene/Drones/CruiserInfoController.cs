using Ironwake.Buildables.ProgressBars;
using Ironwake.Cruisers;
using Ironwake.Engine;

namespace Ironwake.UI.BattleScene.Drones;

/// <summary>A block with a cruiser's health and drones. No battle of the game shows one.</summary>
public sealed class CruiserInfoController(HealthBarController cruiserHealthBar, NumOfDronesController numOfDrones) : SceneComponent
{
    public IButton NumOfDronesButton => numOfDrones;

    public void Initialise(ICruiser cruiser)
    {
        cruiserHealthBar.Initialise(cruiser);
        numOfDrones.Initialise(cruiser.Status);
    }
}
