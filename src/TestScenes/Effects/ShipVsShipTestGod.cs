namespace Ironwake.Scenes.Test.Effects;

/// <summary>Two ships fight it out, with all their flashes, smoke and wakes.</summary>
internal sealed class ShipVsShipTestGod : TestGodBase
{
    public required IUnit Ship1 { get; init; }

    public required IUnit Ship2 { get; init; }

    protected override void Setup(Helper helper)
    {
        Begin(Ship1, Left);
        Begin(Ship2, Right);
    }
}
