using Ironwake.Engine.Drawing;

namespace Ironwake.Scenes.Test.Projectiles;

/// <summary>A bolt of lightning alone, again and again.</summary>
internal sealed class TeslaLightningTestGod : TestGodBase
{
    public required LightningBolt LightningBolt { get; init; }

    public float FireIntervalInS { get; init; } = 1;

    public void Fire() => LightningBolt.Trigger();

    protected override void Setup(Helper helper) => Every(FireIntervalInS, Fire, firstAfter: 0);
}
