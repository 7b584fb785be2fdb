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
    private const float PopInTimeInS = 0.2f;
    private const int QuotedLength = 10;

    private Tween? _popIn;

    /// <summary>The speech bubble around the message.</summary>
    public required SceneObject HeckleMessage { get; init; }

    /// <summary>The line among the details.</summary>
    public required Label HeckleLine { get; init; }

    public required CaptainPreview Speaker { get; init; }

    protected override TimeSpan Patience { get; } = TimeSpan.FromSeconds(10);

    protected override void ShowDetails(HeckleItemController tile) => HeckleLine.Text = tile.Line;

    protected override void OnItemClick(HeckleItemController tile)
    {
        base.OnItemClick(tile);
        if (MessageText.Text == tile.Line)
            return;

        MessageText.Text = tile.Line;
        _popIn?.Cancel();
        HeckleMessage.Transform.LocalScale = Vector3.UnitZ;
        _popIn = Tween.Scale(HeckleMessage, Vector2.One, PopInTimeInS).InRealTime();
    }

    protected override string DescribePurchase(HeckleItemController tile) =>
        Announce("HecklePurchased", tile.Line.Length > QuotedLength ? $"\"{tile.Line[..QuotedLength]}...\"" : $"\"{tile.Line}\"");

    protected override void OnEnabled() =>
        Speaker.ShowAsync(StaticData.GetCaptainIdFromExoKey(Game.PlayerLoadout.CurrentCaptain)).Forget("Showing the player's captain");

    protected override void OnDisabled() => Speaker.Remove();
}
