using Ironwake.Engine.Interface.Driving;

namespace Ironwake.Scenes.Test.Describing;

/// <summary>A small situation that can be opened by its name.</summary>
internal abstract class TestScene(string name)
{
    public string Name { get; } = name;

    /// <summary>What must happen, in this order. None for a scene that is only for eyes and ears.</summary>
    public List<Expectation> Expectations { get; } = [];

    /// <summary>Fills the stage and returns the god, which belongs to no object yet.</summary>
    public abstract SceneComponent Build(Stage stage);
}

/// <summary>Each of its expectations begins when the one before has been met. All times are game time.</summary>
internal sealed class TestScene<TGod>(string name, Func<Stage, TGod> build) : TestScene(name) where TGod : SceneComponent
{
    public override SceneComponent Build(Stage stage) => build(stage);

    /// <summary>It must come true at some moment in so many seconds.</summary>
    public TestScene<TGod> Within(float seconds, string what, Func<TGod, bool> isTrue) => Expect(Timing.Within, seconds, what, isTrue);

    /// <summary>It must be true in every frame of so many seconds.</summary>
    public TestScene<TGod> Throughout(float seconds, string what, Func<TGod, bool> isTrue) =>
        Expect(Timing.Throughout, seconds, what, isTrue);

    /// <summary>It must be true when so many seconds have passed.</summary>
    public TestScene<TGod> After(float seconds, string what, Func<TGod, bool> isTrue) => Expect(Timing.After, seconds, what, isTrue);

    /// <summary>Does what a viewer would, such as pressing a button, between two expectations.</summary>
    public TestScene<TGod> Then(Action<TGod> action) => After(0, "", god =>
    {
        action(god);
        return true;
    });

    /// <summary>Clicks a thing in the world with the real pointer, which must reach it.</summary>
    public TestScene<TGod> ThenClick(Func<TGod, SceneComponent> findThing) =>
        Then(god => new ScreenDriver(GameHost.Current).Click(findThing(god).SceneObject));

    private TestScene<TGod> Expect(Timing timing, float seconds, string what, Func<TGod, bool> isTrue)
    {
        Expectations.Add(new Expectation(timing, seconds, what, god => isTrue((TGod)god)));
        return this;
    }
}
