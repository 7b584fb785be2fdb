using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI.Common.BuildableDetails;

namespace Ironwake.Content.Layouts.Items;

/// <summary>The rows of figures of a building, unit or hull, for every panel that describes one. Each call fills a column.</summary>
internal sealed class StatsLayout(SceneComponent column, float rowHeight)
{
    /// <summary>The width of five stars, as a multiple of their height.</summary>
    private const float StarsAspect = 5.5f;

    /// <summary>In lower rows the usual figures would touch.</summary>
    private const float LeastUsualHeight = 30;

    public BuildingStatsController AddBuildingStats() => column.SceneObject.AddComponent(new BuildingStatsController
    {
        Drones = AddNumber("Drones", "Propeller"),
        BuildTime = AddNumber("BuildTime", "Repair"),
        Health = AddStars("Health", "Health"),
        CruiserDamage = AddStars("CruiserDamage", "Cruiser"),
        ShipDamage = AddStars("ShipDamage", "Ship"),
        AirDamage = AddStars("AirDamage", "Aircraft"),
    });

    public UnitStatsController AddUnitStats() => column.SceneObject.AddComponent(new UnitStatsController
    {
        Drones = AddNumber("Drones", "Propeller"),
        BuildTime = AddNumber("BuildTime", "Repair"),
        Health = AddStars("Health", "Health"),
        Speed = AddStars("Speed", "Speed"),
        CruiserDamage = AddStars("CruiserDamage", "Cruiser"),
        ShipDamage = AddStars("ShipDamage", "Ship"),
        AirDamage = AddStars("AirDamage", "Aircraft"),
    });

    public CruiserStatsController AddCruiserStats() => column.SceneObject.AddComponent(new CruiserStatsController
    {
        Health = AddStars("Health", "Health"),
        PlatformSlots = AddNumber("PlatformSlots", "Platform"),
        DeckSlots = AddNumber("DeckSlots", "Deck"),
        UtilitySlots = AddNumber("UtilitySlots", "Utility"),
        MastSlots = AddNumber("MastSlots", "Mast"),
    });

    private NumberStatValue AddNumber(string id, string icon)
    {
        StatRow row = AddRow(id, icon);
        return row.Root.SceneObject.AddComponent(new NumberStatValue
        {
            CanvasGroup = row.Root.SceneObject.AddComponent<CanvasGroup>(),
            Icon = row.Icon,
            RowValue = row.AddValue(rowHeight < LeastUsualHeight ? Theme.TileName : Theme.Value),
        });
    }

    private StarsStatValue AddStars(string id, string icon)
    {
        StatRow row = AddRow(id, icon);
        Sprite[] stars = [.. Enumerable.Range(1, StarsStatValue.EXPECTED_NUM_OF_DICE_STARS).Select(count => Pictures.Find($"UI/Stars/Stars{count}"))];
        float height = Math.Min(Theme.SmallIconSize, rowHeight - Theme.SmallGap);
        return row.Root.SceneObject.AddComponent(new StarsStatValue
        {
            CanvasGroup = row.Root.SceneObject.AddComponent<CanvasGroup>(),
            Icon = row.Icon,
            ActiveDiceStars = row.Root.AddImage("Stars", stars[0]).Sized(height * StarsAspect, height),
            DiceStars = stars,
        });
    }

    private StatRow AddRow(string id, string icon)
    {
        StatRow row = new(column, id, TextKey.Common($"Stats/{id}"), icon);
        row.Root.Height = rowHeight;
        return row;
    }
}
