namespace Ironwake.UI.BattleScene.Drones;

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
