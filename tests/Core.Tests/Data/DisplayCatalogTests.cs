using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine.Drawing;
using Ironwake.Tests.Utils.Localisation;
using Ironwake.Utils.Localisation;

namespace Ironwake.Tests.Data;

public sealed class DisplayCatalogTests : TextFixture
{
    private const int ArtilleryVariant = 377;
    private const int BomberVariant = 5;
    private const int SpareWithoutParent = 288;

    private readonly BuildingKey _artillery = StaticPrefabKeys.Buildings.Artillery;
    private readonly Sprite _coin = new SoftSprite(SoftShape.Glow, Vector2.One);

    public DisplayCatalogTests()
    {
        StaticData.Initialise();
        DisplayCatalogProvider.Reset();
        WriteTable("en", TableName.Common, new() { ["Buildables/Buildings/BigGunName"] = "Big gun" });
        Select("en");
        Host.Assets.Register(DisplayCatalogProvider.Address, () => new DisplayCatalog
        {
            Buildings = [new(_artillery.PrefabPath, _artillery.PrefabName) { NameKey = "BigGun" }],
            Hulls = [new(StaticPrefabKeys.Hulls.Trident.PrefabPath)],
            Variants = [new(ArtilleryVariant, ParentBuildable.Artillery) { Stats = new StatVariant() }],
            UISprites = [new("Sprites/UI/Coin.png", _coin)],
        });
    }

    public override void Dispose()
    {
        DisplayCatalogProvider.Reset();
        base.Dispose();
    }

    [Fact]
    public void ParentsAreKnownBeforeTheCatalogueAndStatisticsAfterIt()
    {
        Assert.True(VariantCatalog.TryGet(ArtilleryVariant, out VariantDisplayEntry? bare));
        Assert.Equal((ParentBuildable.Artillery, null), (bare.Parent, bare.Stats));
        Assert.False(VariantCatalog.TryGetParent(SpareWithoutParent, out _));

        // Asking for an entry by key loads it, and finds even a key of the wrong category.
        Assert.NotNull(DisplayCatalogProvider.GetBuildingEntry(new BuildingKey(BuildingCategory.Ultra, "Artillery")));
        Assert.True(VariantCatalog.HasStats(ArtilleryVariant));
        Assert.Equal("Big gun", VariantCatalog.GetParentLocalizedName(ArtilleryVariant));
    }

    [Fact]
    public void NamesMayDifferInCaseButPathsMayNot()
    {
        DisplayCatalogProvider.EnsureLoaded();

        Assert.Equal("Big gun", DisplayCatalogProvider.GetBuildingLocalizedNameByPrefabName("artillery"));
        Assert.Equal("Big gun", DisplayCatalogProvider.GetBuildingLocalizedNameByPrefabName("Unknown", "BigGun"));
        Assert.Null(DisplayCatalogProvider.GetBuilding(_artillery.PrefabPath.ToUpperInvariant()));
        Assert.NotNull(DisplayCatalogProvider.GetHullByPrefabName("TRIDENT"));
        Assert.Equal("", DisplayCatalogProvider.GetHullLocalizedName(StaticPrefabKeys.Hulls.Trident));
        Assert.Same(_coin, DisplayCatalogProvider.GetUISprite("Sprites/UI/Coin.png"));
        Assert.Null(DisplayCatalogProvider.GetUISprite("Sprites/UI/coin.png"));
    }

    [Theory]
    [InlineData(ArtilleryVariant, " artillery(Clone) ", true, false, false)]
    [InlineData(BomberVariant, "Bomber", false, true, false)]
    [InlineData(BomberVariant, "PvPBomber", false, false, true)]
    [InlineData(BomberVariant, "StratBomber", false, false, false)]
    [InlineData(SpareWithoutParent, "", false, false, false)]
    public void AVariantMatchesOnlyItsParent(int index, string name, bool asBuilding, bool asUnit, bool online) => Assert.Equal(
        (asBuilding, asUnit, online),
        (VariantCatalog.MatchesBuilding(index, name), VariantCatalog.MatchesUnit(index, name), VariantCatalog.MatchesPvPUnit(index, name)));
}
