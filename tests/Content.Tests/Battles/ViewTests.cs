using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Content.Recipes;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Tests.Battles;

public sealed class ViewTests : BattleFixture
{
    [Fact]
    public void FogLiftsOverAMomentAndThenCostsNothing()
    {
        StartWithoutOpponent();
        FogOfWar fog = (FogOfWar)Enemy.Fog;
        fog.IsVisible = true;
        Run(3);
        Assert.Equal(1, fog.Cover);
        Assert.True(fog.Hides(Enemy.Position));
        Assert.False(fog.Hides(Player.Position));

        fog.IsVisible = false;
        Run(0.5f);
        Assert.InRange(fog.Cover, 0.1f, 0.9f);

        Run(2);
        Assert.False(fog.SceneObject.IsActive);
    }

    [Theory]
    [InlineData("Bomber")]
    [InlineData("Broadsword")]
    [InlineData("Gunship")]
    [InlineData("SteamCopter")]
    public void AttackersInTheAirAreSeenBelowTheUpperPanels(string aircraft)
    {
        UnitRow row = BuildableContent.Units.Read(aircraft);
        float top = ((AircraftSettings)row.CommonSettings).CruisingAltitudeInM + Pictures.Find(row.Picture).Size.Y / 2;
        StartWithoutOpponent();
        Run(3);

        float lowerEdge = ((SceneComponent)God.Hud.TopPanel.PlayerCruiserHealthBar).SceneObject.RectTransform!.WorldBounds.Y;
        Assert.InRange(Host.Drawing.MainCamera!.WorldToScreen(new Vector2(-35, top)).Y, 0, lowerEdge);
    }

    /// <param name="slot">The number of deck slots before it.</param>
    [Theory]
    [InlineData("ShipTurret", 3)]
    [InlineData("Mortar", 4)]
    public void ADefenceReachesTheBoatsBeforeTheBowFromWhereItIsSaidTo(string defence, int slot)
    {
        StartWithoutOpponent();
        Player.ConstructBuilding(
            PrefabFactory.GetBuildingWrapperPrefab(new BuildingKey(BuildingCategory.Defence, defence)),
            Player.SlotAccessor.GetAllSlots(SlotType.Deck)[slot], ignoreBuildTime: true, ignoreDroneRequirement: true);
        Unit boat = ReadyUnits.Launch(
            PrefabFactory.GetUnitWrapperPrefab(StaticPrefabKeys.Units.AttackBoat).Buildable, new Vector2(0, Constants.WATER_LINE), Enemy);

        RunUntil(() => boat.LastDamagedSource is IBuilding, seconds: 60);
    }

    [Fact]
    public void TheViewOfACruiserDoesNotSlipFromThePlayersHand()
    {
        StartWithoutOpponent();
        Run(3);
        Camera camera = Host.Drawing.MainCamera!;
        Vector2 stern = new(300, 500);
        float seenThere = camera.ScreenToWorld(stern).X;

        Host.MovePointer(stern with { X = 0 });
        Run(1);
        Host.DragPointer(stern, stern + new Vector2(100, 0));
        Run(1);
        Host.Input.ReportPointer(stern);
        Host.Input.ReportWheel(new Vector2(0, 1));
        Run(1);

        Assert.Equal(seenThere, camera.ScreenToWorld(stern).X, tolerance: 0.2f);
    }

    [Fact]
    public void TheWindowCanBeResizedAfterACruiserHasSunk()
    {
        StartWithoutOpponent();
        Enemy.Destroy();
        Run(3);

        Host.Screen.Resize(new Vector2(900, 1080));
        Run(3);

        Assert.Equal(35, God.CameraComponents.MainCamera.Position.X, 0.1f);
    }
}
