using Ironwake.Data.Static;
using Ironwake.Utils;

namespace Ironwake.Data;

/// <summary>The prize for a skirmish or coin battle that was won without the cheats of the settings.</summary>
public static class HeckleAward
{
    /// <summary>Gives the player a taunt that they lack, if there is one, and returns it. The caller saves.</summary>
    public static HeckleData? TryAwardRandomHeckle()
    {
        if (DataProvider.SettingsManager.RichMode || DataProvider.SettingsManager.TurboMode)
            return null;

        int[] unowned = [.. Enumerable.Range(0, StaticData.Heckles.Count).Except(DataProvider.GameModel.PurchasedHeckles)];
        if (unowned.Length == 0)
            return null;

        int index = RandomGenerator.RandomItem(unowned);
        DataProvider.GameModel.AddHeckle(index);
        return StaticData.Heckles[index];
    }
}
