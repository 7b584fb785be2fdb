using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Screens;

/// <summary>The game's name over its red wake.</summary>
internal static class Logo
{
    private const float WakeWidth = 760;
    private const float WakeHeight = 16;

    public static RectTransform AddLogo(this SceneComponent parent, string id = "Logo")
    {
        RectTransform logo = parent.AddColumn(id, gap: 0, Anchor.Top);
        logo.AddText("Name", TextKey.Common("GameTitle"), Theme.Logo);
        logo.AddImage("Wake", Pictures.Find("Places/Wake")).Sized(WakeWidth, WakeHeight).Tinted(Theme.Red);
        return logo;
    }
}
