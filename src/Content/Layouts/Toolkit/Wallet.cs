using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>The strip that shows the player's coins and credits. The controller writes the amounts.</summary>
internal sealed class Wallet
{
    private const float Width = 336;
    private const float CreditsShare = 1.2f;

    public Wallet(SceneComponent parent)
    {
        Root = parent.AddPanel("Wallet").Sized(Width, Theme.SmallButtonHeight).AsRow(0, new Edges(Theme.CardPadding, Theme.SmallGap, 0, 0));
        Coins = AddAmount("Coins", Currency.Coins, 1);
        Credits = AddAmount("Credits", Currency.Credits, CreditsShare);
    }

    public Image Root { get; }

    public Label Coins { get; }

    public Label Credits { get; }

    private Label AddAmount(string id, Currency currency, float share)
    {
        Price price = new(Root, id, currency);
        price.Root.Growing(share);
        price.Amount.Style = price.Amount.Style.Shrinking();
        return price.Amount.Sized(0, Theme.IconSize).Growing();
    }
}
