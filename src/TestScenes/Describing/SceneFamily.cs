namespace Ironwake.Scenes.Test.Describing;

/// <summary>Describes scenes that belong together. Every class that derives from it is found by itself.</summary>
/// <param name="name">What the names of its scenes begin with, before a slash.</param>
internal abstract class SceneFamily(string name)
{
    public abstract IEnumerable<TestScene> Describe();

    /// <param name="build">Places what the scene holds, and returns the god that directs it.</param>
    protected TestScene<TGod> Scene<TGod>(string sceneName, Func<Stage, TGod> build) where TGod : SceneComponent =>
        new($"{name}/{sceneName}", build);
}
