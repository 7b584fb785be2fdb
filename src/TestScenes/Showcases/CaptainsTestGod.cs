/*
 * Sends one trigger to all captains and reports whether they have all reached a state, which the
 * animators reach in their own time.
 */
using Ironwake.Engine.Animation;

namespace Ironwake.Scenes.Test.Showcases;

/// <summary>Puts all captains into a mood at once.</summary>
internal sealed class CaptainsTestGod(IReadOnlyList<Animator> captains) : SceneComponent
{
    /// <summary>
    /// True for an empty list as well.
    /// </summary>
    public bool AreAllIn(string mood) => captains.All(captain => captain.State == mood);

    public void Cheer() => Trigger("happy");

    public void Rage() => Trigger("angry");

    public void Taunt() => Trigger("taunt");

    private void Trigger(string mood)
    {
        foreach (Animator captain in captains)
            captain.SetTrigger(mood);
    }
}
