/*
 * Registers the building kinds that produce units, drones or credits, each with its row type and
 * the function that builds its tree. Drone buildings need only their numbers copied from the row,
 * so they go through AddWorking. Factories and credit generators have builders of their own, which
 * add objects or event handlers to the finished tree before they return its wrapper.
 */
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Engine;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Content.Recipes.Buildings;

/// <summary>Builds what makes units, drones or credits.</summary>
internal static class FactoryRecipe
{
    /// <summary>
    /// Both factory kinds share FactoryRow, so only the kind string decides which class is created.
    /// A kind can be added once; a second Add of the same string throws.
    /// </summary>
    public static RowFamilies<BuildingRow> AddFactories(this RowFamilies<BuildingRow> families) => families
        .Add<FactoryRow>("airFactory", (name, row) => BuildFactory(name, row, new AirFactory(row.Settings)))
        .Add<FactoryRow>("navalFactory", (name, row) => BuildFactory(name, row, new NavalFactory(row.Settings)))
        .AddWorking<DroneStationRow>("droneStation", row => new DroneStation(row.Settings) { NumOfDronesProvided = row.NumOfDronesProvided })
        .AddWorking<DroneFactoryRow>(
            "droneFactory", row => new DroneFactory(row.Settings) { DronesPerMinute = row.DronesPerMinute, MaxDrones = row.MaxDrones })
        .Add<CreditGeneratorRow>("creditGenerator", BuildCreditGenerator);

    private static SceneObject BuildFactory(string name, FactoryRow row, Factory factory)
    {
        factory.SelectedSound = new AudioClipWrapper(Sounds.Find(row.SelectedSound));
        factory.UnitSelectedSound = new AudioClipWrapper(Sounds.Find("Buildings/order"));

        BuildableTree tree = BuildableRecipe.Build(name, row, factory);
        SceneObject emitters = tree.Body.AddEmitters(WorkingBuildingRecipe.EmittersName, row);
        // Emitters run only while a unit is chosen and at least one drone works on it. Both are
        // read when the number of drones changes, which is the only thing that triggers this
        // handler.
        factory.DroneNumChanged += (_, _) => emitters.IsActive = factory.UnitWrapper is not null && factory.NumOfDrones > 0;
        return tree.Wrapper;
    }

    private static SceneObject BuildCreditGenerator(string name, CreditGeneratorRow row)
    {
        BuildableTree tree = WorkingBuildingRecipe.Build(name, row, new CreditGenerator(row.Settings) { CreditsPerTick = row.CreditsPerTick });
        // Named by the generator's own constant, so that class and recipe agree on it. It hangs on
        // the body, apart from the emitters' object.
        tree.Body.AddChild(CreditGenerator.CreditGainFeedbackChildName).AddComponent(EmitterRecipe.CreateCoins());
        return tree.Wrapper;
    }
}
