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
public sealed class BalanceShares
{
    /// <summary>The coins with which a player begins, on however many devices.</summary>
    public const int StartingCoins = 50;

    private const string Start = "start";

    /// <summary>More than a device can win; what lies beyond is no true record.</summary>
    private const long Most = 1000 * GameModel.MaxBalance;

    private string? _home;

    /// <summary>This device's name among the player's.</summary>
    public string Device { get; private set; } = CreateName();

    /// <summary>The shares of all others, as far as they are known here.</summary>
    public Dictionary<string, BalanceShare> Others { get; private set; } = new() { [Start] = new(0, StartingCoins, 0) };

    /// <summary>
    /// This device's share at the last save that followed a look at the cloud record. No other save is uploaded, so a later
    /// share of this device in the cloud comes from a saved game that was lost here, however long the player goes on offline.
    /// </summary>
    public BalanceShare? InStep { get; private set; }

    /// <summary>Makes the folder of a saved game a device of its own, if it was copied from elsewhere.</summary>
    public void SettleIn(string place, GameModel game)
    {
        string home = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(place)))[..16];
        if (_home is not null && _home != home)
            BecomeAnotherDevice(FindOwn(game));
        _home = home;
    }

    /// <summary>The game is about to be saved, and has taken in what the cloud held.</summary>
    public void StayInStep(GameModel game) => InStep = FindOwn(game) with { Sequence = game.SaveSequence + 1 };

    /// <summary>All shares, for the cloud record.</summary>
    public Dictionary<string, BalanceShare> Describe(GameModel game) => new(Others) { [Device] = FindOwn(game) };

    /// <summary>Whether the cloud knows of a later game of this device, whose file was damaged or replaced by an older one.</summary>
    public bool HasGoneBack(IReadOnlyDictionary<string, BalanceShare> cloud, GameModel game) =>
        cloud.GetValueOrDefault(Device)?.Sequence > (InStep?.Sequence ?? game.SaveSequence);

    /// <summary>Adds what others have won and spent since the last meeting.</summary>
    public void Merge(IReadOnlyDictionary<string, BalanceShare> cloud, GameModel game)
    {
        // Only what was won and spent since then is new. The rest is a part of what the cloud knows.
        if (HasGoneBack(cloud, game))
            BecomeAnotherDevice(InStep ?? FindOwn(game));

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

    /// <param name="share">What is left to the former device.</param>
    private void BecomeAnotherDevice(BalanceShare share)
    {
        Others[Device] = share;
        Device = CreateName();
        InStep = null;
    }

    private BalanceShare FindOwn(GameModel game) => new(
        game.SaveSequence,
        game.Coins - Others.Values.Sum(share => share.Coins),
        game.Credits - Others.Values.Sum(share => share.Credits));

    private static string CreateName() => Guid.NewGuid().ToString("N")[..12];
}
