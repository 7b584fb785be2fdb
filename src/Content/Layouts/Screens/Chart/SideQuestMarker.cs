using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.LevelsScreen;

namespace Ironwake.Content.Layouts.Screens.Chart;

/// <summary>A side quest on the chart: a faint cross, a question mark, or the captain who was beaten.</summary>
internal static class SideQuestMarker
{
    private const float Size = 96;
    private const float PortraitMargin = 4;
    private const float QuestionSize = 48;

    public static SideQuestButtonController Add(SceneComponent parent, int sideQuestID)
    {
        ButtonFace face = parent.AddButtonFace($"SideQuest{sideQuestID}", ButtonLooks.Secondary, new Vector2(Size));
        face.Background!.Colour = Colour.Clear;
        face.AddImage("Uncharted", Pictures.Find("Chart/Uncharted")).Stretch();

        RectTransform images = face.AddRect("ButtonImages").Stretch();
        Image complete = images.AddCircle("CompleteSideQuest", Size, Theme.Silhouette);
        Image incomplete = images.AddCircle("IncompleteSideQuest", Size, Theme.Silhouette);
        face.Background = incomplete.AddCircle("Face", Size, Theme.Panel);
        face.AddFace(incomplete.AddIcon("Help", QuestionSize));

        TickBox box = new(face, "Unchecked");
        box.Root.Pin(Anchor.BottomRight);
        return face.SceneObject.AddComponent(new SideQuestButtonController
        {
            SideQuestID = sideQuestID,
            Checkbox = box.Root.SceneObject,
            Checkmark = box.Tick.SceneObject,
            SideQuestCompleted = complete.SceneObject,
            SideQuestIncomplete = incomplete.SceneObject,
            Captain = complete.AddImage("Captain").Stretch(PortraitMargin),
        });
    }
}
