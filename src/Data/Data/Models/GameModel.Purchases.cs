namespace Ironwake.Data.Models;

public sealed partial class GameModel
{
    /// <summary>The captains that the player owns, by number. The first is everybody's.</summary>
    public List<int> PurchasedExos { get; private set; } = [0];

    /// <summary>The taunts that the player owns, by number.</summary>
    public List<int> PurchasedHeckles { get; private set; } = [];

    /// <summary>The skins that the player owns, by number.</summary>
    public List<int> PurchasedBodykits { get; private set; } = [];

    /// <summary>The variants that the player owns, by number.</summary>
    public List<int> PurchasedVariants { get; private set; } = [];

    public List<int> UnlockedAchievements { get; private set; } = [];

    /// <summary>Whether the online shop knows what the player owns.</summary>
    public bool HasSyncdShop { get; set; }

    // Bought while the online shop was out of reach, to be paid for there later.
    public List<HeckleData> OutstandingHeckleTransactions { get; private set; } = [];

    public List<CaptainData> OutstandingCaptainTransactions { get; private set; } = [];

    public List<BodykitData> OutstandingBodykitTransactions { get; private set; } = [];

    public List<VariantData> OutstandingVariantTransactions { get; private set; } = [];

    /// <summary>Credits won and spent that the online shop doesn't know of.</summary>
    public int CreditsChange { get; set; }

    /// <summary>Coins won and spent that the online shop doesn't know of.</summary>
    public int CoinsChange { get; set; }

    public void AddExo(int index) => AddOnce(PurchasedExos, index);

    public void AddHeckle(int index) => AddOnce(PurchasedHeckles, index);

    public void AddBodykit(int index) => AddOnce(PurchasedBodykits, index);

    public void AddVariant(int index) => AddOnce(PurchasedVariants, index);

    public void AddUnlockedAchievement(int id) => AddOnce(UnlockedAchievements, id);

    public void RemoveExo(int index) => PurchasedExos.RemoveAll(owned => owned == index);

    public void RemoveHeckle(int index) => PurchasedHeckles.RemoveAll(owned => owned == index);

    public void RemoveBodykit(int index) => PurchasedBodykits.RemoveAll(owned => owned == index);

    public void RemoveVariant(int index) => PurchasedVariants.RemoveAll(owned => owned == index);

    public bool HasUnlockedAchievement(int id) => UnlockedAchievements.Contains(id);

    /// <summary>Takes all variants from the player, and returns how many were paid for.</summary>
    public int RemoveAllVariants()
    {
        int count = PurchasedVariants.Count;
        PurchasedVariants.Clear();
        OutstandingVariantTransactions.Clear();
        PlayerLoadout.SelectedVariants.Clear();
        return count;
    }

    private void ClearOutstandingTransactions()
    {
        OutstandingHeckleTransactions.Clear();
        OutstandingCaptainTransactions.Clear();
        OutstandingBodykitTransactions.Clear();
        OutstandingVariantTransactions.Clear();
    }

    private static void AddOnce(List<int> numbers, int number)
    {
        if (!numbers.Contains(number))
            numbers.Add(number);
    }

    private void MendPurchases()
    {
        PurchasedExos ??= [0];
        PurchasedHeckles ??= [];
        PurchasedBodykits ??= [];
        PurchasedVariants ??= [];
        UnlockedAchievements ??= [];
        OutstandingHeckleTransactions ??= [];
        OutstandingCaptainTransactions ??= [];
        OutstandingBodykitTransactions ??= [];
        OutstandingVariantTransactions ??= [];
    }
}
