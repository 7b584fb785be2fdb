using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Engine.Animation;
using Ironwake.Utils;

namespace Ironwake.PvP.Battle;

/// <summary>The moods of the two captains' portraits. They are shown on this device only.</summary>
public sealed record PvPCaptainExoHUDController(Animator LeftAnimator, Animator RightAnimator)
{
    public const string Happy = "happy";
    public const string Angry = "angry";
    public const string Taunt = "taunt";

    /// <summary>Lets both captains take note of that side's losses, for as long as the battle lasts.</summary>
    public void Watch(ICruiser cruiser)
    {
        cruiser.Destroyed += (_, _) => ReactToLoss(cruiser);
        cruiser.BuildingMonitor.BuildingDestroyed += (_, e) => ReactToLoss(e.DestroyedBuilding);
        cruiser.UnitMonitor.UnitDestroyed += (_, e) => ReactToLoss(e.DestroyedUnit);
    }

    public void DoLeftHappy() => LeftAnimator.SetTrigger(Happy);

    public void DoLeftAngry() => LeftAnimator.SetTrigger(Angry);

    public void DoLeftTaunt() => LeftAnimator.SetTrigger(Taunt);

    public void DoRightHappy() => RightAnimator.SetTrigger(Happy);

    public void DoRightAngry() => RightAnimator.SetTrigger(Angry);

    public void DoRightTaunt() => RightAnimator.SetTrigger(Taunt);

    private void ReactToLoss(ITarget lost)
    {
        // What leaves with health left is no loss, and aircraft fall too often to be worth a look.
        if (!lost.IsDestroyed || lost.TargetType is not (TargetType.Cruiser or TargetType.Buildings or TargetType.Ships))
            return;

        (Animator loser, Animator winner) = lost.Faction == Faction.Blues ? (LeftAnimator, RightAnimator) : (RightAnimator, LeftAnimator);
        winner.SetTrigger(lost.TargetType == TargetType.Cruiser || RandomGenerator.NextBool ? Happy : Taunt);
        loser.SetTrigger(Angry);
    }
}
