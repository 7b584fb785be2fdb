namespace Ironwake.Utils.Localisation;

/// <summary>The string tables.</summary>
public static class TableName
{
    /// <summary>What all scenes share: names of items and of enumerations' values, hints, short forms of numbers.</summary>
    public const string Common = "Common";

    /// <summary>The menus.</summary>
    public const string ScreensScene = "ScreensScene";

    /// <summary>How texts are set in each language; see <see cref="FontValues"/>.</summary>
    public const string Fonts = "Fonts";

    public const string BattleScene = "BattleScene";

    public const string Story = "StoryTable";

    public const string Tutorial = "Tutorial";

    /// <summary>Taunts.</summary>
    public const string Heckles = "Heckles";

    /// <summary>What is said over the radio during a battle.</summary>
    public const string BattleDialogue = "BattleDialogue";
}
