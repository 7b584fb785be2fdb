using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>The strip that shows who the player is. The controller fills it.</summary>
internal sealed class PlayerStrip
{
    private const float Width = 400;
    private const float PictureSize = 48;

    public PlayerStrip(SceneComponent parent)
    {
        Root = parent.AddPanel("PlayerStrip").Sized(Width, Theme.SmallButtonHeight).AsRow(Theme.Gap, new Edges(Theme.Gap, 0));
        Portrait = Root.AddImage("Portrait").Sized(PictureSize, PictureSize);
        Name = Root.AddText("PlayerName", Theme.Value.Verbatim()).Sized(0, Theme.IconSize).Growing();
        Rank = Root.AddImage("Rank").Sized(PictureSize, PictureSize);
    }

    public Image Root { get; }

    public Image Portrait { get; }

    public Label Name { get; }

    public Image Rank { get; }
}
