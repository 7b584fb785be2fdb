using System.Security.Cryptography;
using System.Text;

namespace Ironwake.Data.Models;

/// <summary>What one device has won and spent in all.</summary>
/// <param name="Sequence">The count of its saves then: of two answers the later one holds.</param>
public sealed record BalanceShare(long Sequence, long Coins, long Credits);

/// <summary>
/// How much of the balances came from which of the player's devices. Devices that played apart each know their own
/// share best, so a merge adds up the latest of all: nothing that was won is lost, and nothing that was spent comes back.
/// </summary>
public sealed class BalanceShares : ISavedModel
{
    /// <summary>The coins with which a player begins, on however many devices.</summary>
    public const int StartingCoins = 50;

    private const string Start = "start";

    /// <summary>More than a device can win; what lies beyond is no true record.</summary>
    private const long Most = 1000 * GameModel.MaxBalance;

    private string? _home;

    // The name was made up in this run of the program, so no earlier saved game bears it.
    [NonSerialized]
    private bool _isNew = true;

    /// <summary>This device's name among the player's.</summary>
    public string Device { get; private set; } = CreateName();

    /// <summary>The shares of all others, as far as they are known here.</summary>
    public Dictionary<string, BalanceShare> Others { get; private set; } = new() { [Start] = new(0, StartingCoins, 0) };

    /// <summary>
    /// This device's share when it was last saved. A later one in the cloud comes from a saved game that was lost here, however
    /// long the player goes on offline.
    /// </summary>
    public BalanceShare? Saved { get; private set; }

    public void OnLoaded() => _isNew = false;

    /// <summary>Makes the folder of a saved game a device of its own, if it was copied from elsewhere.</summary>
    public void SettleIn(string place, GameModel game)
    {
        // Earlier versions didn't save it.
        if (!_isNew)
            Saved ??= FindOwn(game);

        string home = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(place)))[..16];
        if (_home is not null && _home != home)
            BecomeAnotherDevice();
        _home = home;
    }

    /// <summary>
    /// The game is about to be saved. An earlier one may have been put back before the program started, and the cloud may know
    /// how that had gone on. So what is won and spent before the cloud was asked is a new device's: no device has two pasts.
    /// </summary>
    /// <param name="isInStep">Whether the game has taken in what the cloud held.</param>
    public void PrepareSave(GameModel game, bool isInStep)
    {
        if (!_isNew && !isInStep)
        {
            BalanceShare own = FindOwn(game);
            if ((own.Coins, own.Credits) == (Saved?.Coins, Saved?.Credits))
                return;
            BecomeAnotherDevice();
        }

        Saved = FindOwn(game) with { Sequence = game.SaveSequence + 1 };
    }

    /// <summary>All shares, for the cloud record.</summary>
    public Dictionary<string, BalanceShare> Describe(GameModel game) => new(Others) { [Device] = FindOwn(game) };

    /// <summary>Whether a cloud record is an earlier state of this game, and so holds nothing that it lacks.</summary>
    public bool IsPast(SaveGameModel record) => record.Device == Device && !IsLater(record.BalanceShares?.GetValueOrDefault(Device), Saved);

    /// <summary>Adds what others have won and spent since the last meeting.</summary>
    public void Merge(IReadOnlyDictionary<string, BalanceShare> cloud, GameModel game)
    {
        // The file was damaged or replaced by an earlier one, and all that it holds is a part of what the cloud knows.
        if (IsLater(cloud.GetValueOrDefault(Device), Saved))
            BecomeAnotherDevice();

        BalanceShare own = FindOwn(game);
        Learn(cloud);
        game.Coins = Math.Clamp(own.Coins + Others.Values.Sum(share => share.Coins), 0, GameModel.MaxBalance);
        game.Credits = Math.Clamp(own.Credits + Others.Values.Sum(share => share.Credits), 0, GameModel.MaxBalance);
    }

    /// <summary>Takes over the others' shares, and leaves the balances: the difference becomes this device's.</summary>
    public void Learn(IReadOnlyDictionary<string, BalanceShare> cloud)
    {
        foreach ((string device, BalanceShare share) in cloud)
        {
            if (device != Device && share is { Coins: > -Most and < Most, Credits: > -Most and < Most }
                && (!Others.TryGetValue(device, out BalanceShare? known) || share.Sequence > known.Sequence))
            {
                Others[device] = share;
            }
        }
    }

    private static bool IsLater(BalanceShare? share, BalanceShare? known) => share?.Sequence > known?.Sequence;

    /// <summary>Leaves to the former name what was saved under it.</summary>
    private void BecomeAnotherDevice()
    {
        if (Saved is not null)
            Others[Device] = Saved;
        (Device, Saved, _isNew) = (CreateName(), null, true);
    }

    private BalanceShare FindOwn(GameModel game) => new(
        game.SaveSequence,
        game.Coins - Others.Values.Sum(share => share.Coins),
        game.Credits - Others.Values.Sum(share => share.Credits));

    private static string CreateName() => Guid.NewGuid().ToString("N")[..12];
}
