/*
 * Holds animators and tweens and advances them in list order, animators first. An animator enters
 * when it wakes and leaves once it has stopped or is still; its IsListed mirrors that membership.
 * A tween enters from its own constructor and leaves when it no longer runs.
 */
namespace Ironwake.Engine.Animation;

/// <summary>Advances animators and tweens, once a frame, after routines and before late frame calls.</summary>
public sealed class AnimationSystem
{
    private readonly List<Animator> _animators = [];
    private readonly List<Tween> _tweens = [];

    internal AnimationSystem() { }

    internal void Add(Animator animator)
    {
        if (animator.IsListed)
            return;
        animator.IsListed = true;
        _animators.Add(animator);
    }

    internal void Add(Tween tween) => _tweens.Add(tween);

    /// <summary>Advances those that were there when the frame's turn began.</summary>
    internal void Advance()
    {
        Clock clock = GameHost.Current.Clock;
        int animatorCount = _animators.Count;
        for (int i = 0; i < animatorCount; i++)
        {
            if (_animators[i].IsRunning)
                Advance(_animators[i], clock);
        }

        int tweenCount = _tweens.Count;
        for (int i = 0; i < tweenCount; i++)
            _tweens[i].Advance(clock);

        // The assignment inside the predicate clears IsListed on those removed, so that their next
        // wake can list them again.
        _animators.RemoveAll(static animator => !(animator.IsListed = animator is { IsRunning: true, IsStill: false }));
        _tweens.RemoveAll(static tween => !tween.IsRunning);
    }

    private static void Advance(Animator animator, Clock clock)
    {
        // Caught for each animator, so that one failing pose or mark doesn't keep the rest from
        // advancing.
        try
        {
            animator.Evaluate(animator.IsUnscaled ? clock.UnscaledDeltaTime : clock.DeltaTime);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{animator}, {animator.State}");
        }
    }
}
