using Ironwake.Buildables.Buildings;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.LoadoutScreen.Comparisons;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Selection;

/// <summary>Says how many items a category has room for, while buildings or units are on display.</summary>
public sealed class LimitDisplayer : SceneComponent
{
    public const int BuildableLimit = LoadoutItems<BuildingCategory, BuildingKey>.MaxSelectedPerCategory;

    public required Label AllowedLimitText { get; init; }

    public void Initialise(ComparingItemFamilyTracker familyTracker)
    {
        AllowedLimitText.Text = $"{BuildableLimit}";
        SceneObject.IsActive = false;
        familyTracker.ComparingFamily.ValueChanged += (_, _) => SceneObject.IsActive = familyTracker.ComparingFamily.Value switch
        {
            ItemFamily.Buildings or ItemFamily.Units => true,
            ItemFamily.Hulls or ItemFamily.Profile => false,
            _ => SceneObject.IsActive,
        };
    }
}
