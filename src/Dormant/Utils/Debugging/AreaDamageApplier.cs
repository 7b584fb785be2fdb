using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Projectiles;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Utils.Debugging;

/// <summary>A key hurts everything around the pointer.</summary>
public sealed class AreaDamageApplier(float damage, float damageRadiusInM, KeyCode hotkey) : CheaterBase
{
    private readonly AreaOfEffectDamageApplier _areaDamageApplier = new(new DamageStats(damage, damageRadiusInM), new DummyTargetFilter(true));

    protected override void OnFrame()
    {
        if (GameHost.Current.Input.WasReleased(hotkey))
            _areaDamageApplier.ApplyDamage(PointerInWorld, damageSource: null);
    }
}
