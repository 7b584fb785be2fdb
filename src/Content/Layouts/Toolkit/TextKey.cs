using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>Where a text is found. A bare string is a key of the menus' table.</summary>
internal readonly record struct TextKey(string Table, string Key)
{
    public static implicit operator TextKey(string key) => new(TableName.ScreensScene, key);

    public static TextKey Common(string key) => new(TableName.Common, key);

    public static TextKey Battle(string key) => new(TableName.BattleScene, key);
}
