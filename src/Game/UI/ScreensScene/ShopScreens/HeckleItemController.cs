using Ironwake.Data.Static;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>A heckle on offer. Its tile gives away only a signal number, which means nothing.</summary>
public sealed class HeckleItemController : ShopItemController
{
    private const int FirstNumber = 108;
    private const int NumberStep = 217;
    private const int NumOfDigits = 3;

    public string Line => LocTableCache.HecklesTable.GetString(StaticData.Heckles[Index].StringKeyBase);

    public static string GetSignalNumber(int position) => $"{Math.Max(FirstNumber, position * NumberStep)}"[..NumOfDigits];

    protected override void Show(int position) => ItemName.Text = GetSignalNumber(position);
}
