using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PvP.GameStates;
using Ironwake.PvP.Matchplay;
using Ironwake.Scenes.BattleScene;
using Ironwake.Targets.TargetProcessors;

namespace Ironwake.PvP.Tests;

public sealed class MatchRecordTests : DevicesFixture<GameDevice>
{
    private const float Moment = 0.25f;

    public MatchRecordTests()
    {
        Host.Do(game => game.StartBareSession(isHost: true));
        Guest.Do(game => game.StartBareSession(isHost: false));
        Run(Moment);
    }

    private static SynchedServerData Record => SynchedServerData.Instance!;

    [Fact]
    public void BothKnowTheirSideAndWhenBothAreReady()
    {
        Assert.Equal((Team.LEFT, Team.RIGHT), (Host.Ask(_ => Record.GetTeam()), Guest.Ask(_ => Record.GetTeam())));

        Guest.Do(_ => Record.ReportLocalClientReadyForBattle());
        Run(Moment);
        Assert.False(Host.Ask(_ => Record.AreBothPlayersReadyForBattle()));

        Host.Do(_ => Record.ReportLocalClientReadyForBattle());
        Run(Moment);
        Assert.True(Guest.Ask(_ => Record.AreBothPlayersReadyForBattle()));

        Guest.Do(_ => NetSession.Current!.Shutdown());
        Assert.True(Guest.Ask(_ => SynchedServerData.Instance is null));
    }

    [Theory]
    [InlineData("12345678901234567890123456789", "12345678901234567890123456789")]
    [InlineData("一二三四五六七八九十", "一二三四五六七八九")]
    [InlineData("12345678901234567890123456🚢", "12345678901234567890123456")]
    public void ANameArrivesInWholeCharacters(string written, string read)
    {
        Host.Do(_ => Record.PlayerA.Name.Value = written);
        Run(Moment);
        Assert.Equal(read, Guest.Ask(_ => Record.PlayerA.Name.Value.ToString()));
    }

    [Fact]
    public void TheScoreCountsEveryKindOfTarget()
    {
        Host.Do(_ =>
        {
            Dictionary<TargetType, DeadBuildableCounter> counters = Enum.GetValues<TargetType>().ToDictionary(type => type, _ => new DeadBuildableCounter());
            counters[TargetType.Ships].AddDeadBuildable(300);
            counters[TargetType.Satellite].AddDeadBuildable(40);
            Record.CalculateScoresOfRightPlayer(counters);
        });
        Run(Moment);

        Assert.Equal((340L, 300L, 1L, 0L), Guest.Ask(_ =>
            (Record.Right.DestructionScore.Value, Record.Right.ShipsVal.Value, Record.Right.TotalDestroyed[1].Value, Record.Left.DestructionScore.Value)));
    }

    [Fact]
    public void AGuestChoosesForItsOwnSideOnly()
    {
        List<string> cleared = [];
        Host.Do(_ =>
        {
            Record.PlayerB.ClientNetworkId.Value = 1;
            Record.ChosenTargetManagerOf = team => new Consumer(() => cleared.Add(team.ToString()));
        });

        Guest.Do(_ => Record.SetUserChosenTargetToServer(isAvailable: false, objectID: 9, Team.LEFT));
        Guest.Do(_ => Record.SetUserChosenTargetToServer(isAvailable: true, Record.Object.Id, Team.RIGHT));
        Guest.Do(_ => Record.SetUserChosenTargetToServer(isAvailable: false, objectID: 9, Team.RIGHT));
        Run(Moment);

        Assert.Equal(["RIGHT"], cleared);
    }

    [Fact]
    public void ACharactersEndIsSeenOnBothDevices()
    {
        foreach (Remote<GameDevice> device in new[] { Host, Guest })
        {
            device.Do(game => game.Host.Assets.RegisterTemplate("captain", () =>
                new SceneObject("captain").AddComponent<NetObject>().SceneObject.AddComponent<NetworkLifeState>().SceneObject));
        }

        Host.Do(game => game.Host.Assets.Load<Template>("captain").Instantiate().GetRequiredComponent<NetObject>().Spawn());
        Run(Moment);
        List<string> told = [];
        Guest.Do(game => Character(game).Changed += (_, state) => told.Add(new LifeStateChangedEventMessage(state, CharacterTypeEnum.Cruiser, "Rex").ToString()));
        Host.Do(game => Character(game).Value = LifeState.Dead);
        Run(Moment);

        Assert.Contains("NewLifeState = Dead, CharacterType = Cruiser, CharacterName = Rex", Assert.Single(told));

        static NetVar<LifeState> Character(GameDevice game) => game.Host.Scenes.FindAll<NetworkLifeState>()[0].LifeState;
    }

    private sealed class Consumer(Action told) : ITargetConsumer
    {
        public ITarget? Target { set => told(); }
    }
}
