using Ironwake.Cruisers;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Tutorial.Highlighting;

namespace Ironwake.UI.BattleScene;

/// <summary>Shows each cruiser's health and captain over the side of the sea on which it lies.</summary>
public sealed class TopPanelInitialiser
{
    public required CruiserCorner Left { get; init; }

    public required CruiserCorner Right { get; init; }

    public required Colour PlayerColour { get; init; }

    public required Colour EnemyColour { get; init; }

    public TopPanelComponents Initialise(BattleHudArgs args)
    {
        (CruiserCorner player, CruiserCorner enemy) = args.PlayerCruiser.IsOnTheLeft() ? (Left, Right) : (Right, Left);
        player.Initialise(args.PlayerCruiser, args.PlayerCaptain, PlayerColour);
        enemy.Initialise(args.EnemyCruiser, args.EnemyCaptain, EnemyColour);
        return new TopPanelComponents(player.Health, enemy.Health, player.HeckleMessage, enemy.HeckleMessage);
    }
}

/// <summary>What the rest of the battle needs of the top of the screen.</summary>
public sealed record TopPanelComponents(
    IHighlightable PlayerCruiserHealthBar,
    IHighlightable AICruiserHealthBar,
    HeckleMessage PlayerHeckleMessage,
    HeckleMessage EnemyHeckleMessage);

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
