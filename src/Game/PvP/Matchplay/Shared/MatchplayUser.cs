using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Online;

namespace Ironwake.PvP.Matchplay.Shared;

/// <summary>The player at this device, as a matchmaker and a dedicated server are told of them.</summary>
public sealed class MatchplayUser
{
    public MatchplayUser()
    {
        GameModel game = DataProvider.GameModel;
        Data = new UserData(
            game.PlayerName, OnlineServices.Current.SignIn.PlayerId ?? "", NetworkId: 0, StaticPrefabKeys.Hulls.GetHullType(game.PlayerLoadout.Hull),
            new GameInfo { Map = (Map)game.GameMap }, game.LifetimeDestructionScore, game.PlayerLoadout.CurrentCaptain.PrefabName, game.Bounty);
    }

    public event Action<string>? OnNameChanged;

    public UserData Data { get; private set; }

    public string Name
    {
        get => Data.UserName;
        set
        {
            Data = Data with { UserName = value };
            OnNameChanged?.Invoke(value);
        }
    }

    public string AuthId { get => Data.UserAuthId; set => Data = Data with { UserAuthId = value }; }

    public Map MapPreferences { get => Data.UserGamePreferences.Map; set => Data.UserGamePreferences.Map = value; }

    public GameMode GameModePreferences { get => Data.UserGamePreferences.GameMode; set => Data.UserGamePreferences.GameMode = value; }

    public GameQueue QueuePreference { get => Data.UserGamePreferences.GameQueue; set => Data.UserGamePreferences.GameQueue = value; }

    public override string ToString() => $"MatchplayerUser: - {Data}\n";
}
