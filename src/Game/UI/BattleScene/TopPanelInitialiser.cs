using Ironwake.Cruisers;
using Ironwake.Engine.Drawing;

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
