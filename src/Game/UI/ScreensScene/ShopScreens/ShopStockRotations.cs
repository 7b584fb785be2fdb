using Ironwake.Utils;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>Which captains and heckles are on offer. Every device works out the same from its local date.</summary>
public static class ShopStockRotations
{
    private const int PeriodFactor = 73856093;
    private const int CountFactor = 83492791;
    private const int TotalFactor = 19349663;
    private const int Noon = 12;

    private static readonly DateTime FirstDay = new(2000, 1, 1);

    /// <summary>Changes at midnight. The first captain is everybody's own, and never on offer.</summary>
    public static List<int> GenerateDailyExoStockList(int count, int totalCount, DateTime localTime) =>
        [.. Shuffle(GenerateFullList(totalCount).Skip(1), DayOf(localTime), count, totalCount).Take(count)];

    /// <summary>Changes at midnight and at noon, and grows by one heckle for each of its own that the player has.</summary>
    public static List<int> GenerateHalfDayHeckleRotationList(int count, int totalCount, DateTime localTime, ICollection<int> owned)
    {
        int halfDay = 2 * DayOf(localTime) + (localTime.Hour < Noon ? 0 : 1);
        List<int> shuffled = Shuffle(GenerateFullList(totalCount), halfDay, count, totalCount);
        return [.. shuffled.Take(count + shuffled.Take(count).Count(owned.Contains))];
    }

    public static List<int> GenerateFullList(int elements) => [.. Enumerable.Range(0, Math.Max(0, elements))];

    private static int DayOf(DateTime localTime) => (localTime.Date - FirstDay).Days;

    private static List<int> Shuffle(IEnumerable<int> indices, int period, int count, int totalCount)
    {
        SeededRandom random = new(unchecked(period * PeriodFactor + count * CountFactor + totalCount * TotalFactor));
        List<int> list = [.. indices];
        random.Shuffle(list);
        return list;
    }
}
