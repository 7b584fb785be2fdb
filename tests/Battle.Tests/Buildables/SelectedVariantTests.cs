using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using NSubstitute;

namespace Ironwake.Tests.Buildables;

public sealed class SelectedVariantTests
{
    [Fact]
    public void TheLoadoutSaysWhichVariantABuildingOrUnitTakes()
    {
        StaticData.Initialise();
        Loadout loadout = StaticData.InitialGameModel.PlayerLoadout;
        loadout.SelectedVariants = [4, 97];
        IBuilding artillery = Substitute.For<IBuilding>();
        artillery.PrefabName.Returns("Artillery");
        IUnit copter = Substitute.For<IUnit>();
        copter.PrefabName.Returns("SteamCopter");

        Assert.Equal(97, loadout.GetSelectedBuildingVariantIndex(artillery));
        Assert.Equal(4, loadout.GetSelectedUnitVariantIndex(copter));
        Assert.Null(loadout.GetSelectedBuildingVariant(null));
    }
}
