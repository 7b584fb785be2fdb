using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Tutorial.Highlighting;

namespace Ironwake.UI.BattleScene.Drones;

/// <summary>Counts the player's drones, at work or not, and lights up while all of them are idle.</summary>
public sealed class DronesPanelInitialiser : Highlightable
{
    public required INumberDisplay NumberDisplay { get; init; }

    public required SceneObject IdleFeedback { get; init; }

    public IHighlightable Initialise(ICruiserStatus status)
    {
        status.NumOfDrones.ValueChanged += (_, _) => Show(status);
        status.AreDronesIdle.ValueChanged += (_, _) => Show(status);
        Show(status);
        return this;
    }

    private void Show(ICruiserStatus status)
    {
        NumberDisplay.Num = status.NumOfDrones.Value;
        IdleFeedback.IsActive = status.AreDronesIdle.Value;
    }
}
