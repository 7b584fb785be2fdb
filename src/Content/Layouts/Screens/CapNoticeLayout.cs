using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene;

namespace Ironwake.Content.Layouts.Screens;

/// <summary>The notice at the end of a campaign that is cut short.</summary>
internal static class CapNoticeLayout
{
    public static LimitedCapNoticeScreenController Build(SceneComponent parent)
    {
        ScreenFrame frame = new(parent, "LimitedCapNoticeScreen");
        frame.AddPlace(Skies.Cold, new PlaceView { Skyline = "Antarctica", Light = (-120, 480, 260) })
            .AddHull(StaticPrefabKeys.Hulls.Trident, x: -280, length: 1040, isArmed: true);
        Image panel = frame.Side.AddColumnPanel("Notice").Sized(Theme.SideColumnWidth, 0).Pin(Anchor.Bottom);
        return frame.Attach(new LimitedCapNoticeScreenController
        {
            TitleText = frame.AddTitle("UI/CapNotice/Title"),
            MessageText = panel.AddText("Message", "UI/CapNotice/Message", Theme.Body),
            ContinueButton = frame.AddPrimary(new CanvasGroupButton(), "ContinueButton", "UI/CapNotice/Continue", "Play"),
        });
    }
}
