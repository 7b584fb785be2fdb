using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Projectiles.Stats;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.UI.ScreensScene.ShopScreens;
using Ironwake.Utils;

namespace Ironwake.Content.Tests;

public sealed class VariantTests : IDisposable
{
    private readonly GameHost _host = new();

    public VariantTests()
    {
        GameContent.Load(_host);
        DisplayCatalogProvider.EnsureLoaded();
    }

    public void Dispose()
    {
        DisplayCatalogProvider.Reset();
        _host.Dispose();
    }

    [Fact]
    public void EveryVariantDoesToItsFirstWeaponWhatItsKindPromises()
    {
        List<string> problems = [];
        foreach (VariantData variant in StaticData.Variants.Where(variant => VariantCatalog.HasStats(variant.Index)))
        {
            StatVariant stats = VariantCatalog.GetStats(variant.Index)!;
            List<BarrelController> barrels = FindBarrels(variant.Parent!.Value);
            Check(stats with { BuildTime = 0 } != new StatVariant(), "changes nothing but its price");
            foreach (BarrelController barrel in barrels)
            {
                barrel.ApplyVariantStats(VariantFeatureFlags.NoVariantIndex);
                int usualBurst = barrel.TurretStats.BurstSize;
                float usualDamage = barrel.DamageCapability.DamagePerS;
                barrel.ApplyVariantStats(variant.Index);

                ProjectileStats shell = barrel.ProjectileStats;
                float reach = shell.MaxVelocityInMPerS * shell.MaxVelocityInMPerS / (shell.GravityScale * Constants.GRAVITY);
                Check(reach > barrel.TurretStats.RangeInM, "fires shells that fall short");
                Check(variant.VariantNameStringKeyBase != VariantTypes.Sniper || barrel.TurretStats.Accuracy > 0.999f, "strays");
                if (barrel != barrels[0])
                    continue;

                float burst = StaticData.GetVariantTemplate(variant.VariantNameStringKeyBase).BurstSizeMultiplier ?? 1;
                float shareOfPromise = barrel.DamageCapability.DamagePerS / (usualDamage * burst * stats.FireRateMultiplier * stats.DamageMultiplier);
                Check(barrel.TurretStats.BurstSize == usualBurst * burst, "fires the wrong number of shots");
                Check(shareOfPromise is > 0.7f and < 1.3f, $"does {shareOfPromise:P0} of the damage that it should");
            }

            void Check(bool isFine, string problem)
            {
                if (!isFine)
                    problems.Add($"{variant.Index}, {variant.VariantNameStringKeyBase} {variant.Parent}, {problem}.");
            }
        }

        Assert.True(problems.Count == 0, string.Join(Environment.NewLine, problems));
    }

    private static List<BarrelController> FindBarrels(ParentBuildable parent)
    {
        VariantPrefab variant = new() { Parent = parent };
        IBuildable? template = variant.IsUnit() ? variant.GetUnit() : variant.GetBuilding();
        return ((SceneComponent)template!).SceneObject.GetComponentsInChildren<BarrelController>(includeInactive: true);
    }
}
