using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.SettingsScreen;

namespace Ironwake.Content.Layouts.Screens.Settings;

/// <summary>The settings' page of keys: four groups in two columns.</summary>
internal static class HotkeysLayout
{
    private const string Texts = $"{SettingsScreenLayout.Texts}Hotkeys/";
    private const float RowHeight = 52;

    private static readonly Vector2 KeySize = new(144, 40);
    private static readonly ControlLook RowLook = ButtonLooks.ListRow with { Pressed = ButtonLooks.OnPanel.Hovered };

    public static HotkeysPanel Build(Image page)
    {
        RectTransform columns = page.AddRow("Columns", Theme.ZoneGap, Anchor.TopLeft);
        RectTransform left = columns.AddColumn("Left").Growing();
        RectTransform right = columns.AddColumn("Right").Growing();
        RectTransform camera = AddGroup(left, "Camera");
        RectTransform speed = AddGroup(left, "Speed");
        RectTransform menus = AddGroup(right, "Menus");
        RectTransform slots = AddGroup(right, "Slots");
        left.AddRect("Help").AsColumn(padding: Theme.Gap).Fitted().AddText("Text", $"{Texts}Help", Theme.Body.Minor());

        return page.SceneObject.AddComponent(new HotkeysPanel
        {
            PlayerCruiserRow = AddRow(camera, "PlayerCruiser"),
            OverviewRow = AddRow(camera, "Overview"),
            EnemyCruiserRow = AddRow(camera, "EnemyCruiser"),
            SlowMotionRow = AddRow(speed, "SlowMotion"),
            NormalSpeedRow = AddRow(speed, "NormalSpeed"),
            FastForwardRow = AddRow(speed, "FastForward"),
            ToggleSpeedRow = AddRow(speed, "ToggleSpeed"),
            FactoriesRow = AddRow(menus, "Factories", TextKey.Common("Enums/BuildingCategory/Factory")),
            DefensivesRow = AddRow(menus, "Defensives", TextKey.Common("Enums/BuildingCategory/Defence")),
            OffensivesRow = AddRow(menus, "Offensives", TextKey.Common("Enums/BuildingCategory/Offence")),
            TacticalsRow = AddRow(menus, "Tacticals", TextKey.Common("Enums/BuildingCategory/Tactical")),
            UltrasRow = AddRow(menus, "Ultras", TextKey.Common("Enums/BuildingCategory/Ultra")),
            Slot1 = AddRow(slots, "Slot1"),
            Slot2 = AddRow(slots, "Slot2"),
            Slot3 = AddRow(slots, "Slot3"),
            Slot4 = AddRow(slots, "Slot4"),
            Slot5 = AddRow(slots, "Slot5"),
        });
    }

    private static RectTransform AddGroup(RectTransform column, string id)
    {
        RectTransform group = column.AddColumn(id, gap: 0);
        group.AddRect("Heading").Sized(0, KeySize.Y).AsRow(padding: new Edges(Theme.Gap, 0)).AddText("Text", Texts + id, Theme.Caption.Minor());
        return group;
    }

    private static HotkeyRow AddRow(RectTransform group, string id, TextKey? name = null)
    {
        ButtonFace row = group.AddButtonFace($"{id}Row", RowLook, new Vector2(0, RowHeight)).AsRow(padding: new Edges(Theme.Gap, 0));
        row.AddFace(row.AddText("Name", name ?? Texts + id, Theme.TileName).Growing());

        Image key = row.AddBox("Key", Theme.Raised).Sized(KeySize.X, KeySize.Y);
        Image waiting = key.AddBox("SelectedFeedback", Theme.Red).Stretch().Hidden();
        Label text = key.AddText("Text", Theme.TileName.Centred().Shrinking()).Stretch(new Edges(Theme.SmallGap, 0));
        return row.SceneObject.AddComponent(new HotkeyRow
        {
            Feedback = key.SceneObject.AddComponent(new HotkeyValueFeedback { Text = text, SelectedFeedback = waiting }),
            Value = key.SceneObject.AddComponent(new HotkeyValue { IsEnabled = false }),
        });
    }
}
