using System.Numerics;
using Ironwake.Data.Economy;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.ProfileScreen;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>Sells heckles. The player's own captain tries them out.</summary>
public sealed class HecklesContainer() : ShopContainer<HeckleItemController>(ShopItemKind.Heckle, "HecklesShopHelp")
{
    private const int QuotedLength = 10;

    /// <summary>The speech bubble around the message.</summary>
    public required HeckleBubble HeckleMessage { get; init; }

    /// <summary>The line among the details.</summary>
    public required Label HeckleLine { get; init; }

    public required CaptainPreview Speaker { get; init; }

    protected override TimeSpan Patience { get; } = TimeSpan.FromSeconds(10);

    protected override void ShowDetails(HeckleItemController tile) => HeckleLine.Text = tile.Line;

    protected override void OnItemClick(HeckleItemController tile)
    {
        base.OnItemClick(tile);
        if (MessageText.Text != tile.Line)
            HeckleMessage.PopIn(tile.Line);
    }

    protected override string NameInMessage(HeckleItemController tile) =>
        tile.Line.Length > QuotedLength ? $"\"{tile.Line[..QuotedLength]}...\"" : $"\"{tile.Line}\"";

    protected override void OnEnabled() =>
        Speaker.ShowAsync(StaticData.GetCaptainIdFromExoKey(Game.PlayerLoadout.CurrentCaptain)).Forget("Showing the player's captain");

    protected override void OnDisabled() => Speaker.Remove();
}

/// <summary>A speech bubble in which a heckle is tried out.</summary>
public sealed class HeckleBubble(SceneObject bubble, Label text)
{
    private const float PopInTimeInS = 0.2f;

    private Tween? _popIn;

    public void PopIn(string line)
    {
        text.Text = line;
        _popIn?.Cancel();
        bubble.Transform.LocalScale = Vector3.UnitZ;
        _popIn = Tween.Scale(bubble, Vector2.One, PopInTimeInS).InRealTime();
    }
}
