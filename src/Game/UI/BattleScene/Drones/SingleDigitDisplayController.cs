using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.BattleScene.Drones;

/// <summary>Shows a digit in the label on its object.</summary>
public sealed class SingleDigitDisplayController : SceneComponent, INumberDisplay
{
    public int Num
    {
        set => SceneObject.GetRequiredComponent<Label>().Text = $"{value}";
    }
}
