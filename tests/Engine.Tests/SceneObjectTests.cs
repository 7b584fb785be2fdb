using Ironwake.Engine.Assets;

namespace Ironwake.Engine.Tests;

public sealed class SceneObjectTests : HostFixture
{
    [Fact]
    public void CallbacksComeInOrderAndOnlyWhileActive()
    {
        List<string> calls = [];
        SceneObject root = new("Root");
        root.AddComponent(new Recorder("root", calls));
        root.AddChild("Child").AddComponent(new Recorder("child", calls));
        Assert.Empty(calls);

        Host.Scenes.Active.Add(root);
        Assert.Equal(["root created", "child created", "root enabled", "child enabled"], calls);

        calls.Clear();
        Host.Advance();
        Assert.Equal(["root first", "child first", "root frame", "child frame", "root late", "child late"], calls);

        calls.Clear();
        root.IsActive = false;
        Host.Advance();
        Assert.Equal(["root disabled", "child disabled"], calls);
        Assert.True(root.Children[0].IsActive);

        calls.Clear();
        root.IsActive = true;
        root.Destroy();
        Assert.Equal(["root enabled", "child enabled", "root disabled", "child disabled"], calls);
        Host.Advance();
        Assert.Equal(["root destroyed", "child destroyed"], calls[4..]);
    }

    [Fact]
    public void ADestroyedComponentIsMissingBehindItsInterface()
    {
        SceneObject root = Host.Scenes.Active.Create("Root");
        IDisposable reference = root.AddChild("Child").AddComponent<Disposable>();
        Assert.True(reference.Exists());

        root.Destroy();

        Assert.False(reference.Exists());
        Assert.Null(Host.Scenes.Active.Find<IDisposable>(includeInactive: true));
    }

    [Fact]
    public void AFaultInOneCallbackStopsNoOther()
    {
        List<string> calls = [];
        SceneObject root = Host.Scenes.Active.Create("Root");
        root.AddComponent(new Faulty());
        root.AddComponent(new Recorder("other", calls));

        Host.Advance();

        Assert.Contains("other frame", calls);
        Assert.Contains(Errors, line => line.Text.Contains("broken gun"));
    }

    [Fact]
    public void CopiesOfATemplateShareNothingAndTheTemplateSleeps()
    {
        List<string> calls = [];
        Template template = new("Gun", () =>
        {
            SceneObject root = new("Gun");
            root.AddChild("Barrel").AddComponent(new Recorder("gun", calls));
            return root;
        });
        Assert.NotNull(template.Root.GetComponentInChildren<Recorder>());
        Assert.Empty(calls);

        SceneObject copy = template.Instantiate();

        Assert.Equal(["gun created", "gun enabled"], calls);
        Assert.NotSame(template.Root.Children[0], copy.Children[0]);
        Assert.Throws<InvalidOperationException>(() => Host.Scenes.Active.Add(template.Root));
    }

    [Fact]
    public async Task ASceneLoadedAloneKeepsOnlyPersistentObjects()
    {
        TakeMainThread();
        Host.Scenes.Register("Battle", scene => scene.Create("Sea"));
        SceneObject music = Host.Scenes.Active.Create("Music");
        SceneObject menu = Host.Scenes.Active.Create("Menu");
        Host.Scenes.Keep(music);

        Task<Scene> load = Host.Scenes.LoadAsync("Battle");
        Assert.False(load.IsCompleted);
        Host.Advance();

        Scene battle = await load;
        Assert.Same(battle, Host.Scenes.Active);
        Assert.True(battle.Roots[0].IsActiveInHierarchy);
        Assert.True(music.IsActiveInHierarchy);
        Assert.False(menu.Exists());
    }

    [Fact]
    public void WhatIsDestroyedTogetherWithItsParentHearsItOnce()
    {
        List<string> calls = [];
        SceneObject root = Host.Scenes.Active.Create("Root");
        root.AddChild("Child").AddComponent(new Recorder("child", calls));

        root.Children[0].Destroy();
        root.DestroyNow();
        Host.Advance();

        Assert.Single(calls, "child destroyed");
    }

    [Fact]
    public void AChildThatLeavesAsItWakesLetsItsSiblingsWake()
    {
        SceneObject root = new("Root");
        root.AddChild("Music").AddComponent<Keeper>();
        Recorder sibling = root.AddChild("Sibling").AddComponent(new Recorder("sibling", []));

        Host.Scenes.Active.Add(root);

        Assert.True(sibling.IsRunning);
    }

    [Fact]
    public void AFaultyListenerOfTheEngineStopsNothingElse()
    {
        int heard = 0;
        Host.Assets.Register("Ship", () => "ship");
        AssetHandle<string> load = Host.Assets.LoadAsync<string>("Ship");
        load.Completed += _ => throw new InvalidOperationException();
        Host.Screen.Resized += () => throw new InvalidOperationException();
        Host.Screen.Resized += () => heard++;
        using ITimer timer = Host.TimeProvider.CreateTimer(
            _ => throw new InvalidOperationException(), null, TimeSpan.Zero, Timeout.InfiniteTimeSpan);

        Host.Screen.Resize(new(800, 600));
        Host.Advance();

        Assert.Equal((1, 3, true), (heard, Errors.Count(), load.End.IsCompleted));
    }

    private sealed class Keeper : SceneComponent
    {
        protected internal override void OnCreated() => GameHost.Current.Scenes.Keep(SceneObject);
    }

    private sealed class Recorder(string name, List<string> calls) : SceneComponent
    {
        protected internal override void OnCreated() => calls.Add($"{name} created");
        protected internal override void OnEnabled() => calls.Add($"{name} enabled");
        protected internal override void OnFirstFrame() => calls.Add($"{name} first");
        protected internal override void OnFrame() => calls.Add($"{name} frame");
        protected internal override void OnLateFrame() => calls.Add($"{name} late");
        protected internal override void OnDisabled() => calls.Add($"{name} disabled");
        protected internal override void OnGone() => calls.Add($"{name} destroyed");
    }

    private sealed class Disposable : SceneComponent, IDisposable
    {
        public void Dispose() { }
    }

    private sealed class Faulty : SceneComponent
    {
        protected internal override void OnFrame() => throw new InvalidOperationException("broken gun");
    }
}
