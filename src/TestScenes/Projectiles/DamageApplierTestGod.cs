using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Projectiles;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Scenes.Test.Projectiles;

/// <summary>One blast at a factory, among other buildings and an aircraft.</summary>
internal sealed class DamageApplierTestGod : TestGodBase
{
    public const float DelayInS = 2;
    public static readonly DamageStats Blast = new(Damage: 50, DamageRadiusInM: 5);

    public required IBuilding BaseTarget { get; init; }

    public required TestAircraftController Aircraft { get; init; }

    protected override void Setup(Helper helper)
    {
        Aircraft.UseDummyMovementController = true;
        foreach (IBuildable buildable in All<IBuildable>())
            Begin(buildable);

        AreaOfEffectDamageApplier applier = new(Blast, new DummyTargetFilter(isMatchResult: true));
        CallAfter(DelayInS, () => applier.ApplyDamage(BaseTarget.Position, damageSource: null));
    }
}
