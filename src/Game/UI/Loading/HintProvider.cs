using Ironwake.Data;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Loading;

/// <summary>Chooses the hint of a loading screen.</summary>
public static class HintProvider
{
    /// <summary>Half the hints are advanced ones once more levels than this are completed.</summary>
    public const int ADVANCED_HINT_LEVEL_REQUIREMENT = 9;

    private static readonly Hint[] BasicHints =
    [
        new("Hints/Factories"),
        new("Hints/BuilderAutomaticRepair"),
        new("Hints/DifficultyIsChangeable"),
        new("Hints/HowToChangeCruiser"),
        new("Hints/CheckEnemyCruiser"),
        new("Hints/BuildingsAreDeletable", "UI/Informator/DemolishButton"),
    ];

    private static readonly Hint[] AdvancedHints =
    [
        new("Hints/CruisersAreUnique"),
        new("Hints/ConstructBuildingsSequentially"),
        new("Hints/PauseUnitProduction"),
        new("Hints/Hotkeys", NeedsKeyboard: true),
        new("Hints/TargetButton", "UI/Informator/TargetButton"),
        new("Hints/BuildersButton", "Common/Builders"),
    ];

    public static string GetHint()
    {
        bool isAdvanced = DataProvider.GameModel.NumOfLevelsCompleted > ADVANCED_HINT_LEVEL_REQUIREMENT && RandomGenerator.NextBool;
        bool hasKeyboard = !SystemInfoIW.Instance.IsHandheld;
        Hint hint = RandomGenerator.RandomItem(
            Array.FindAll(isAdvanced ? AdvancedHints : BasicHints, candidate => hasKeyboard || !candidate.NeedsKeyboard));

        LocTable texts = LocTableCache.CommonTable;
        string text = texts.GetString(hint.Key);
        return hint.ButtonKey is null ? text : string.Format(text, texts.GetString(hint.ButtonKey));
    }

    /// <param name="ButtonKey">The key of the button's name that the hint quotes.</param>
    private sealed record Hint(string Key, string? ButtonKey = null, bool NeedsKeyboard = false);
}
