using Ironwake.Engine.Animation;

namespace Ironwake.PvP.Battle;

/// <summary>The moods of the two captains' portraits. They are shown on this device only.</summary>
public sealed record PvPCaptainExoHUDController(Animator LeftAnimator, Animator RightAnimator)
{
    public const string Happy = "happy";
    public const string Angry = "angry";
    public const string Taunt = "taunt";

    public void DoLeftHappy() => LeftAnimator.SetTrigger(Happy);

    public void DoLeftAngry() => LeftAnimator.SetTrigger(Angry);

    public void DoLeftTaunt() => LeftAnimator.SetTrigger(Taunt);

    public void DoRightHappy() => RightAnimator.SetTrigger(Happy);

    public void DoRightAngry() => RightAnimator.SetTrigger(Angry);

    public void DoRightTaunt() => RightAnimator.SetTrigger(Taunt);
}
