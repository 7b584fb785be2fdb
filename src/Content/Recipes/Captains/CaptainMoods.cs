using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Animation;

namespace Ironwake.Content.Recipes.Captains;

/// <summary>How a captain breathes, cheers, rages and taunts. Each mood is started by a trigger of its name.</summary>
internal sealed class CaptainMoods(SceneObject figure, SceneObject body, SceneObject head, SceneObject arm, SceneObject farArm)
{
    public const string Happy = "happy";
    public const string Taunt = "taunt";

    private const string Idle = "idle";

    /// <summary>The share of a mood's time in which the captain gets into its pose, and out of it.</summary>
    private const float Transition = 0.18f;

    /// <param name="onCheer">Runs whenever the figure throws up its arms.</param>
    public Animator CreateAnimator(Action? onCheer = null)
    {
        Animator animator = new(new AnimationClip(Idle, 3.6f, Breathe) { IsLooping = true }) { IsUnscaled = true };
        Add(Happy, 1.4f, Cheer).AddMark(Transition, () => onCheer?.Invoke());
        Add("angry", 1.2f, Rage);
        Add(Taunt, 1.8f, Beckon);
        return animator;

        AnimationClip Add(string mood, float lengthInS, Action<float> pose)
        {
            AnimationClip clip = new(mood, lengthInS, pose) { Next = Idle };
            animator.AddClip(clip);
            animator.AddTrigger(mood, mood);
            return clip;
        }
    }

    private static float Wave(float time, int times) => MathF.Sin(time * times * MathF.Tau);

    /// <summary>Rises softly from 0 to 1, stays there and falls again.</summary>
    private static float Hold(float time) => Easing.InOut.Apply(Math.Min(1, Math.Min(time, 1 - time) / Transition));

    private void Breathe(float time) => Pose(Wave(time, 1), hopInM: 0, lean: 1, nod: -1.5f, reach: 2.5f, farReach: -2);

    private void Cheer(float time) => Pose(
        Hold(time), hopInM: 0.1f * MathF.Abs(Wave(time, 2)), lean: 4, nod: 10, reach: -30 + 8 * Wave(time, 4), farReach: 26);

    private void Rage(float time) => Pose(
        Hold(time), hopInM: 0, lean: -7, nod: -6 + 4 * Wave(time, 8), reach: 45 + 12 * Wave(time, 6), farReach: -15);

    private void Beckon(float time) => Pose(
        Hold(time), hopInM: 0, lean: 6, nod: 6 + 3 * Wave(time, 3), reach: -12, farReach: 14 + 12 * Wave(time, 3));

    /// <summary>Angles are in degrees against the clock. <paramref name="strength"/> multiplies everything.</summary>
    private void Pose(float strength, float hopInM, float lean, float nod, float reach, float farReach)
    {
        figure.Transform.LocalPosition = new Vector3(0, strength * hopInM, 0);
        body.Transform.LocalRotation = new Rotation(strength * lean);
        head.Transform.LocalRotation = new Rotation(strength * nod);
        arm.Transform.LocalRotation = new Rotation(strength * reach);
        farArm.Transform.LocalRotation = new Rotation(strength * farReach);
    }
}
