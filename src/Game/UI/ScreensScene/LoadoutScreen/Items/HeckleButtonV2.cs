using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.UI.ScreensScene.ShopScreens;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>The tile of a heckle, which shows a call sign in place of its words.</summary>
public sealed class HeckleButtonV2 : ItemButton
{
    private const int CallSignFactor = 217;
    private const int LeastCallSign = 108;
    private const int CallSignLength = 3;

    /// <summary>Set before the tile is initialised.</summary>
    public HeckleData HeckleData { get; set; } = null!;

    public override IComparableItem? Item => null;

    public override PrefabKey? ItemKey => null;

    public override bool IsInLoadout => Loadout.CurrentHeckles.Contains(HeckleData.Index);

    protected override ItemFamily Family => ItemFamily.Heckles;

    private HeckleItemsPanel Heckles => (HeckleItemsPanel)ItemsPanel;

    public static string GetCallSign(int number) => $"{Math.Max(number * CallSignFactor, LeastCallSign)}"[..CallSignLength];

    public override void Initialise(LoadoutContext context, ItemsPanel itemsPanel)
    {
        Controls.ItemName.Text = GetCallSign(HeckleData.Index);
        base.Initialise(context, itemsPanel);
        Heckles.HeckleButtonChanged += (_, _) => IsOnDisplay = Heckles.CurrentHeckleButton == this;
    }

    public override void ShowDetails() => Heckles.CurrentHeckleButton = this;
}
