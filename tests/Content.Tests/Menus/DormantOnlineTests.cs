using Ironwake.Engine;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.GameStates;
using Ironwake.PvP.Matchplay.Client;
using NSubstitute;

namespace Ironwake.Content.Tests.Menus;

/// <summary>What only a game on a dedicated server would use.</summary>
public sealed class DormantOnlineTests : MenusFixture
{
    [Theory]
    [InlineData(false, GameState.OnlineArena, false)]
    [InlineData(true, GameState.OnlineArena, true)]
    [InlineData(true, GameState.MultiplayBattleScene, false)]
    public void OneGameStateIsActiveAtATime(bool persists, GameState next, bool firstStays)
    {
        State first = Add(new State(GameState.OnlineArena, persists));
        State second = Add(new State(next, persists));

        Assert.Equal((firstStays, !firstStays), (first.Exists(), second.Exists()));
    }

    [Fact]
    public void WhatIsNotToBeDestroyedOutlivesItsScene()
    {
        DontDestroy kept = Add(new DontDestroy());

        StartGame();

        Assert.True(kept.Exists());
    }

    [Fact]
    public void CallersShareOneSignIn()
    {
        FakeServer server = new();
        server.Services.SignIn.IsAuthorized.Returns(true);
        TaskCompletionSource answer = new();
        server.SignInAnswers.Enqueue(() => answer.Task);
        Host.TakeMainThread();

        Task<AuthState[]> both = Task.WhenAll(AuthenticationWrapper.DoAuth(), AuthenticationWrapper.DoAuth());
        answer.SetResult();
        RunUntil(() => both.IsCompleted, seconds: 5);
        AuthState reached = AuthenticationWrapper.AuthorizationState;
        AuthenticationWrapper.SignOut();

        Assert.Equal(AuthState.Authenticated, reached);
        server.Services.SignIn.Received(1).SignInAnonymously();
    }

    private T Add<T>(T component) where T : SceneComponent
    {
        Host.Scenes.Active.Create(typeof(T).Name).AddComponent(component);
        Host.Advance();
        return component;
    }

    private sealed class State(GameState state, bool persists) : GameStateBehaviour
    {
        public override GameState ActiveState => state;

        public override bool Persists => persists;
    }
}
