using System.Numerics;
using Ironwake.Buildables.Buildings;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes.Hulls;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Tests;

/// <summary>What the tutorial, the opponent and the player's eye need of every hull. Bosses have no slots.</summary>
public sealed class HullRowTests : ContentFixture
{
    // Rails and lockers are lower than this, and a building may stand behind them.
    private const float RailHeightInM = 0.35f;

    // Ship turrets don't reach far.
    private const float ReachBehindBowInM = 4.5f;

    private const float ToleranceInM = 0.01f;

    public static TheoryData<string> Names =>
        [.. StaticPrefabKeys.Hulls.AllKeys.Select(key => key.PrefabName).Where(name => !name.EndsWith("Boss"))];

    [Theory]
    [MemberData(nameof(Names))]
    public void ThereIsAPlaceForEveryKindOfBuilding(string name)
    {
        HullRow row = HullContent.Read(name);
        ILookup<SlotType, SlotSettings> slots = row.Slots.ToLookup(slot => slot.Type);

        Assert.Equal(StaticPrefabKeys.Hulls.GetHullType(new HullKey(name)), row.HullType);
        Assert.InRange(row.NumOfDrones, 4, 8);
        Assert.InRange(slots[SlotType.Deck].Count(), 4, 10);
        Assert.InRange(slots[SlotType.Utility].Count(), 3, 10);
        Assert.NotEmpty(slots[SlotType.Platform]);
        Assert.NotEmpty(slots[SlotType.Mast]);
        Assert.Contains(slots[SlotType.Deck], slot => slot.Affinity == BuildingFunction.AntiAir);
        Assert.Contains(slots[SlotType.Deck], slot => slot.Affinity == BuildingFunction.Generic);

        SlotSettings bow = Assert.Single(slots[SlotType.Bow]);
        Assert.InRange(bow.YInM, 1.5f, 3);
        Assert.InRange(row.Boxes.Max(box => box.ToXInM) - bow.XInM, 0, 2);
        Assert.Contains(
            slots[SlotType.Deck], slot => slot.Affinity == BuildingFunction.AntiShip && bow.XInM - slot.XInM < ReachBehindBowInM);

        // Among the others, utility slots would part a booster from what it can quicken.
        IEnumerable<SlotSettings> fromTheBow = row.Slots.OrderBy(slot => slot.Type == SlotType.Utility).ThenByDescending(slot => slot.XInM);
        Assert.Equal(fromTheBow, row.Slots.OrderBy(slot => slot.Index));
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void ShotsMeetTheHullAndBuildingsStandClearOfIt(string name)
    {
        HullRow row = HullContent.Read(name);
        List<Rect> taken = [.. row.Boxes.Select(box => Rect.FromCorners(new(box.FromXInM, box.FromYInM), new(box.ToXInM, box.ToYInM)))];

        // The enemy aims at the middle.
        Assert.Contains(taken, box => box.Contains(MiddleOf(row)));
        foreach (SlotSettings slot in row.Slots)
        {
            Rect area = FindArea(slot);
            Assert.False(taken.Any(area.Overlaps), $"Slot {slot.Index} has no room.");
            taken.Add(area);
        }
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void SlotsStandOnTheOutlineInEveryBodykit(string name)
    {
        const float MostHiddenShare = 0.04f;
        HullRow row = HullContent.Read(name);
        IEnumerable<Sprite> dressed = StaticData.Bodykits
            .Where(kit => kit.CruiserType == row.HullType)
            .Select(kit => Load<Bodykit>(StaticPrefabKeys.BodyKits.GetBodykitKey(kit.Index)).BodykitImage!);

        foreach (Sprite sprite in dressed.Prepend(new HullLook(row).Silhouette))
        {
            foreach (SlotSettings slot in row.Slots)
            {
                Rect area = FindArea(slot);
                Rect ground = new(slot.XInM - 0.4f, slot.YInM - 0.15f, 0.8f, 0.1f);
                Rect room = Rect.FromCorners(area.Min + new Vector2(0, RailHeightInM), area.Max);
                Assert.True(FindCover(sprite, row, ground) > 0.9f, $"Slot {slot.Index} floats over {sprite.Name}.");
                Assert.True(FindCover(sprite, row, room) < MostHiddenShare, $"{sprite.Name} hides slot {slot.Index}.");
            }
        }
    }

    private static Vector2 MiddleOf(HullRow row) => new(0, row.YAdjustmentInM - Backdrop.SeaLevel);

    /// <summary>A little less than the footprint, so that neighbours may touch.</summary>
    private static Rect FindArea(SlotSettings slot)
    {
        Rect area = SlotFootprints.FindArea(slot.Type, new Vector2(slot.XInM, slot.YInM));
        return Rect.FromCentre(area.Centre, area.Size - new Vector2(2 * ToleranceInM));
    }

    /// <summary>The share of an area, in the measures of the row, that the picture covers.</summary>
    private static float FindCover(Sprite sprite, HullRow row, Rect area)
    {
        const int Samples = 32;
        TextureRegion region = sprite.GetRegion(pixelsPerMetre: 32);
        Texture texture = region.Texture;
        float cover = 0;
        for (int i = 0; i < Samples * Samples; i++)
        {
            Vector2 place = area.Min + area.Size * new Vector2(i % Samples + 0.5f, i / Samples + 0.5f) / Samples - MiddleOf(row);
            if (!sprite.Area.Contains(place))
                continue;

            Vector2 share = (place - sprite.Area.Min) / sprite.Size;
            int x = (int)(float.Lerp(region.Left, region.Right, share.X) * texture.Width);
            int y = (int)(float.Lerp(region.Bottom, region.Top, share.Y) * texture.Height);
            cover += texture.Pixels[4 * (y * texture.Width + x) + 3] / (float)byte.MaxValue;
        }

        return cover / (Samples * Samples);
    }

    private T Load<T>(IPrefabKey key) where T : class =>
        Host.Assets.Load<Template>(PrefabFetcher.GetAddress(key)).Root.GetRequiredComponent<T>();
}
