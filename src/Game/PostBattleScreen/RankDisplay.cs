using System.Globalization;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Localisation;

namespace Ironwake.PostBattleScreen;

/// <summary>A rank's badge with its name, and perhaps its number.</summary>
public sealed record RankDisplay(Image Graphic, Label Name, Label? Number = null)
{
    public void Show(int rank)
    {
        Graphic.Sprite = GameHost.Current.Assets.Load<Sprite>(DestructionRanker.GetBadgeAddress(rank));
        Name.Text = LocTableCache.CommonTable.GetString($"Rank{rank}");
        Number?.Text = rank.ToString("00", CultureInfo.InvariantCulture);
    }
}
