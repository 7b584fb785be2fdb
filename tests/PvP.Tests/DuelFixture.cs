using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine.Network;
using Ironwake.PvP.Battle;
using Ironwake.PvP.Matchplay;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.PvP.Tests;

/// <summary>Two games in an online battle, without services or lobby. The static members are for lambdas that run inside a game.</summary>
public abstract class DuelFixture : DevicesFixture<GameDevice>
{
    /// <summary>Long enough for all that is on its way to arrive.</summary>
    protected const float Moment = 0.6f;

    protected static PvPBattleSceneGodClient God => PvPBattleSceneGodClient.Instance!;

    /// <summary>The host's cruiser, on either device.</summary>
    protected static Cruiser Left => God.Team == Team.LEFT ? God.PlayerCruiser : God.EnemyCruiser;

    /// <summary>The guest's cruiser, on either device.</summary>
    protected static Cruiser Right => God.Team == Team.LEFT ? God.EnemyCruiser : God.PlayerCruiser;

    /// <summary>On the host: puts a building on a free slot that fits.</summary>
    protected static IBuilding Build(Cruiser cruiser, BuildingKey key, bool isFinished = true)
    {
        IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(key);
        return cruiser.ConstructBuilding(template, FreeSlotFor(cruiser, key), ignoreBuildTime: isFinished);
    }

    /// <summary>On the host: puts a finished unit into the battle.</summary>
    protected static Unit Launch(Cruiser cruiser, UnitKey key, float x)
    {
        IUnit template = PrefabFactory.GetUnitWrapperPrefab(key).Buildable;
        float y = key.UnitCategory == UnitCategory.Naval ? Constants.WATER_LINE + template.YSpawnOffset : 6;
        return ReadyUnits.Launch(template, new Vector2(x, y), cruiser);
    }

    protected static Slot FreeSlotFor(Cruiser cruiser, BuildingKey key) =>
        cruiser.SlotAccessor.GetFreeSlots(PrefabFactory.GetBuildingWrapperPrefab(key).Buildable.SlotSpecification.SlotType)[0];

    /// <summary>Runs until the countdown is over on both devices.</summary>
    /// <param name="arrange">Changes the match record on the host, before the scene loads.</param>
    protected void StartBattle(Action<GameDevice>? arrange = null)
    {
        LoadBattle(arrange);
        RunUntil(() => Host.Ask(_ => God is { IsStartedPvP: true }) && Guest.Ask(_ => God is { IsStartedPvP: true }), seconds: 20);
    }

    /// <summary>Connects two Tridents and asks for the scene, which loads in the next frame.</summary>
    protected void LoadBattle(Action<GameDevice>? arrange = null)
    {
        Host.Do(game => game.StartBareSession(isHost: true));
        Guest.Do(game => game.StartBareSession(isHost: false));
        RunUntil(() => Guest.Ask(_ => SynchedServerData.Instance is not null), seconds: 5);
        Host.Do(game => game.EnterPlayers());
        if (arrange is not null)
            Host.Do(arrange);
        Host.Do(_ => NetSession.Current!.Scenes!.Load(SceneNames.PvP_BATTLE_SCENE));
    }
}
