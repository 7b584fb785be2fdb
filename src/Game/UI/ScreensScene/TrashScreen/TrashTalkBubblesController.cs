using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.TrashScreen;

/// <summary>The exchange of taunts. The player speaks from the left, and whoever speaks first has the upper bubble.</summary>
public sealed class TrashTalkBubblesController : SceneComponent
{
    public required BubbleController LeftTop { get; init; }

    public required BubbleController RightBottom { get; init; }

    public required BubbleController RightTop { get; init; }

    public required BubbleController LeftBottom { get; init; }

    public void Initialise(TrashTalkData trashTalk)
    {
        foreach (BubbleController bubble in (ReadOnlySpan<BubbleController>)[LeftTop, RightBottom, RightTop, LeftBottom])
            bubble.IsVisible = false;

        (BubbleController player, BubbleController enemy) = trashTalk.PlayerTalksFirst ? (LeftTop, RightBottom) : (LeftBottom, RightTop);
        player.Initialise(FindPlayerName(), LocTableCache.StoryTable.GetString(trashTalk.PlayerTextKey));
        enemy.Initialise(FindEnemyName(trashTalk), LocTableCache.StoryTable.GetString(trashTalk.EnemyTextKey));
    }

    private static string FindPlayerName() =>
        DataProvider.GameModel.PlayerName is { Length: > 0 } name ? name : LocTableCache.CommonTable.GetString("Names/Protagonist");

    /// <summary>The story may call a captain by another name than the shop does.</summary>
    private static string FindEnemyName(TrashTalkData trashTalk) =>
        LocTableCache.StoryTable.TryGetString(trashTalk.EnemyNameKey, out string? name)
        || LocTableCache.CommonTable.TryGetString(trashTalk.EnemyExoPrefabKey.PrefabName, out name)
            ? name
            : LocTableCache.StoryTable.GetString(trashTalk.EnemyNameKey);
}
