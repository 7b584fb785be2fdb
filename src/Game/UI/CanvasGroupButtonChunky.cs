using Ironwake.Data.Static;
using Ironwake.UI.Sound;

namespace Ironwake.UI;

/// <summary>A button that sounds heavier.</summary>
public class CanvasGroupButtonChunky : CanvasGroupButton
{
    protected override SoundKey? ClickSound => SoundKeys.UI.ChunkyClick;
}
