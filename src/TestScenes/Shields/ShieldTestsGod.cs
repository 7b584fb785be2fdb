/*
 * Sets a barrel on a finished generator of the Reds. The generator is begun first, because the
 * barrel's target filter is built from its faction.
 */
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Scenes.Test.Shields;

/// <summary>A barrel fires at a shield generator for as long as the scene runs.</summary>
internal sealed class ShieldTestsGod : TestGodBase
{
    public required ShieldGenerator Generator { get; init; }

    public required BarrelController Barrel { get; init; }

    protected override async Task SetupAsync(Helper helper)
    {
        Begin(Generator, Faction.Reds).FinishConstruction();
        Barrel.StaticInitialise();
        await Barrel.InitialiseAsync(helper.CreateBarrelControllerArgs(
            Barrel, UpdaterProvider.PerFrameUpdater, new FactionAndTargetTypeFilter(Generator.Faction, [TargetType.Buildings])));
        // Comes last, once the barrel has been initialised and can act on a target.
        Barrel.Target = Generator;
    }
}
