using Ironwake.Data.Static;
using Ironwake.Utils;

namespace Ironwake.Data;

/// <summary>The prize for a skirmish or coin battle that was won without the cheats of the settings.</summary>
public static class HeckleAward
{
    /// <summary>Whether a victory would earn a taunt.</summary>
    public static bool IsOffered => FindPrizes().Length > 0;

    /// <summary>Gives the player a taunt that they lack, if there is one, and returns it. The caller saves.</summary>
    public static HeckleData? TryAwardRandomHeckle()
    {
        int[] prizes = FindPrizes();
        if (prizes.Length == 0)
            return null;

        int index = RandomGenerator.RandomItem(prizes);
        DataProvider.GameModel.AddHeckle(index);
        return StaticData.Heckles[index];
    }

    private static int[] FindPrizes() => DataProvider.SettingsManager.RichMode || DataProvider.SettingsManager.TurboMode
        ? []
        : [.. Enumerable.Range(0, StaticData.Heckles.Count).Except(DataProvider.GameModel.PurchasedHeckles)];
}
