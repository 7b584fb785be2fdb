using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.ProfileScreen;

namespace Ironwake.Content.Layouts.Screens.Profile;

/// <summary>The tiles of the profile's two strips.</summary>
internal static class ProfileTiles
{
    public static readonly Vector2 CaptainSize = new(168, 192);
    public static readonly Vector2 HeckleSize = new(360, 136);

    private const float PortraitSize = 112;

    public static Template Captain => new("CaptainItem", BuildCaptain);

    public static Template Heckle => new("HeckleItem", BuildHeckle);

    private static SceneObject BuildCaptain()
    {
        ButtonFace face = Buttons.CreateButtonFace("CaptainItem", ButtonLooks.OnPanel, CaptainSize)
            .AsColumn(Theme.SmallGap, new Edges(Theme.SmallGap, Theme.SmallGap, Theme.Gap, Theme.SmallGap));
        Image portrait = face.AddImage("Portrait").Sized(PortraitSize, PortraitSize);
        Label name = face.AddText("Name", Theme.TileName.Centred().Shrinking()).Growing();
        face.AddFace(name);
        return face.SceneObject.AddComponent(new CaptainSelectionItemController
        {
            CaptainImage = portrait, CaptainName = name, ClickingArea = face.SceneObject.AddComponent<CanvasGroupButton>(),
        }).SceneObject;
    }

    private static SceneObject BuildHeckle()
    {
        ButtonFace face = Buttons.CreateButtonFace("HeckleItem", ButtonLooks.OnPanel, HeckleSize).AsColumn(Theme.SmallGap, Theme.Gap);
        Label id = face.AddText("HeckleIDText", Theme.Caption.Minor());
        Label message = face.AddText("HeckleMessageText", Theme.Body.FromTop().Shrinking()).Growing();
        Image tick = face.AddIcon("Tick", Theme.TinyIconSize).Floating().Pin(Anchor.TopRight, new Vector2(-Theme.Gap));
        face.AddFace(id);
        face.AddFace(message);
        face.AddFace(tick);
        return face.SceneObject.AddComponent(new HeckleItemContainerV3
        {
            HeckleIDText = id, HeckleMessageText = message, SelectedFeedback = tick.SceneObject,
            ClickingArea = face.SceneObject.AddComponent<CanvasGroupButton>(),
        }).SceneObject;
    }
}
