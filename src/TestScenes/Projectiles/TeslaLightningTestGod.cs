/*
 * Triggers a bolt at once and then every second, and Fire, being public, void and without
 * parameters, becomes a button too.
 */
using Ironwake.Engine.Drawing;

namespace Ironwake.Scenes.Test.Projectiles;

/// <summary>A bolt of lightning alone, again and again.</summary>
internal sealed class TeslaLightningTestGod : TestGodBase
{
    private const float FireIntervalInS = 1;

    public required LightningBolt LightningBolt { get; init; }

    public void Fire() => LightningBolt.Trigger();

    protected override void Setup(Helper helper) => Every(FireIntervalInS, Fire, firstAfter: 0);
}
