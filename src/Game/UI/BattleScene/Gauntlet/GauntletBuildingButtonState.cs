using Ironwake.Engine.Drawing;

namespace Ironwake.UI.BattleScene.Gauntlet;

/// <summary>The colours of a card in the hand, by whether it can be paid for and whether it is the selected one.</summary>
public sealed record GauntletBuildingButtonState(
    float Alpha, Colour Circle, Colour Outline, Colour Portrait, Colour Name, Colour Cost, Colour VariantIcon, Colour Glow)
{
    private static readonly Colour Red = Colour.FromHex("#c23b21");

    private static readonly GauntletBuildingButtonState Affordable =
        new(1, Red, Colour.Clear, Colour.Black, Red, Colour.Black, Colour.White, Colour.Clear);

    private static readonly GauntletBuildingButtonState AffordableSelected =
        Affordable with { Outline = Colour.White, Name = Colour.White, Glow = Red.WithAlpha(0.46f) };

    private static readonly GauntletBuildingButtonState Unaffordable =
        new(0.55f, Colour.FromHex("#616166"), Colour.Clear, Grey(0.22f), Grey(0.62f), Grey(0.55f), Grey(0.7f), Colour.Clear);

    private static readonly GauntletBuildingButtonState UnaffordableSelected =
        Unaffordable with { Outline = Grey(0.85f), Name = Grey(0.82f), Glow = Grey(0.55f).WithAlpha(0.35f) };

    public static GauntletBuildingButtonState GetState(bool canAfford, bool isSelected) => (canAfford, isSelected) switch
    {
        (true, false) => Affordable,
        (true, true) => AffordableSelected,
        (false, false) => Unaffordable,
        (false, true) => UnaffordableSelected,
    };

    private static Colour Grey(float brightness) => Colour.Lerp(Colour.Black, Colour.White, brightness);
}
