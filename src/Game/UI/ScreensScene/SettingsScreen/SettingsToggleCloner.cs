using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>Makes a toggle that a layout lacks out of one that it has.</summary>
public static class SettingsToggleCloner
{
    private const float GAP = 8;
    private const float DEFAULT_STEP = 48;

    public static ToggleController? CloneBelow(ToggleController? source, string objectName, string label)
    {
        if (source?.SceneObject is not { RectTransform: { } original, Parent: { } parent })
            return null;

        SceneObject copy = source.SceneObject.Duplicate();
        copy.SetParent(parent, keepWorldPose: false);
        copy.Name = objectName;
        copy.SiblingIndex = source.SceneObject.SiblingIndex + 1;
        RectTransform rect = copy.RectTransform!;
        rect.SetAnchors(original.AnchorMin, original.AnchorMax);
        rect.Pivot = original.Pivot;
        rect.SizeDelta = original.SizeDelta;
        rect.AnchoredPosition = original.AnchoredPosition - new Vector2(0, original.Height > 1 ? original.Height + GAP : DEFAULT_STEP);
        ApplyLabel(copy, label);
        return copy.GetComponentInChildren<ToggleController>(includeInactive: true);
    }

    /// <param name="fallbackLabel">For a toggle whose label doesn't follow the language.</param>
    public static void SetLocalisedLabel(ToggleController? toggle, string tableName, string entryKey, string fallbackLabel)
    {
        if (toggle is null)
            return;

        if (toggle.SceneObject.GetComponentInChildren<LocalisedText>(includeInactive: true) is not { } text)
        {
            ApplyLabel(toggle.SceneObject, fallbackLabel);
            return;
        }

        // Off meanwhile, or it would look for the old key in the new table.
        text.IsEnabled = false;
        text.Table = tableName;
        text.Key = entryKey;
        text.IsEnabled = true;
    }

    /// <summary>Writes the first label below an object, for good.</summary>
    public static void ApplyLabel(SceneObject root, string label)
    {
        foreach (LocalisedText text in root.GetComponentsInChildren<LocalisedText>(includeInactive: true))
            text.IsEnabled = false;
        root.GetComponentInChildren<Label>(includeInactive: true)?.Text = label;
    }
}
