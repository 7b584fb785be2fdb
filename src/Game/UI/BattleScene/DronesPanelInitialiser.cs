using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Tutorial.Highlighting;

namespace Ironwake.UI.BattleScene;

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

/// <summary>Something that shows a whole number.</summary>
public interface INumberDisplay
{
    int Num { set; }
}

/// <summary>Shows 7 as 07, and what is too much as 99.</summary>
public sealed class TwoDigitDisplay(INumberDisplay firstDigit, INumberDisplay secondDigit) : INumberDisplay
{
    private const int MIN_VALUE = 0;
    private const int MAX_VALUE = 99;

    public int Num
    {
        set => (firstDigit.Num, secondDigit.Num) = Math.DivRem(Math.Clamp(value, MIN_VALUE, MAX_VALUE), 10);
    }
}

/// <summary>Shows a digit in the label on its object.</summary>
public sealed class SingleDigitDisplayController : SceneComponent, INumberDisplay
{
    public int Num
    {
        set => SceneObject.GetRequiredComponent<Label>().Text = $"{value}";
    }
}
