namespace Ironwake.Gauntlet;

/// <summary>A designer's switch.</summary>
public static class GauntletTreasureTestMode
{
    /// <summary>Has the next battle send every kind of treasure carrier at once. The battle clears it.</summary>
    public static bool SpawnCarriersAtRoundStart { get; set; }
}
