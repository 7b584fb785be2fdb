using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>A currency's sign and an amount, which the controller writes.</summary>
internal sealed class Price
{
    private const float Gap = 12;

    public Price(SceneComponent parent, string id, Currency currency)
    {
        Root = parent.AddRow(id, Gap);
        if (currency == Currency.Coins)
            Root.AddIcon("Coin").Tinted(Theme.Gold);
        else
            Root.AddIcon("Credits");
        Amount = Root.AddText($"{id}Text", Theme.Value with { Wraps = false });
    }

    public RectTransform Root { get; }

    public Label Amount { get; }
}
