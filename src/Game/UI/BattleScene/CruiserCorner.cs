using Ironwake.Cruisers;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI.BattleScene.ProgressBars;

namespace Ironwake.UI.BattleScene;

/// <summary>What the top of the screen shows of one side.</summary>
public sealed class CruiserCorner
{
    public required CruiserHealthBarInitialiser Health { get; init; }

    public required Image Portrait { get; init; }

    public required Label Name { get; init; }

    public required HeckleMessage HeckleMessage { get; init; }

    public void Initialise(ICruiser cruiser, CaptainPresentation captain, Colour colour)
    {
        Health.Initialise(cruiser, colour);
        Name.Text = captain.Name;
        Portrait.Sprite = captain.Portrait;
        Portrait.IsEnabled = captain.Portrait is not null;
        HeckleMessage.Initialise();
    }
}
