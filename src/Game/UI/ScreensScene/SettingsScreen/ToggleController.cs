using System.Numerics;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Integrations.Discord;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>Keeps the state of the toggle on or below its object in a property that others watch.</summary>
public sealed class ToggleController : SceneComponent
{
    private readonly SettableBroadcastingProperty<bool> _isChecked = new(false);
    private Toggle _toggle = null!;

    public IBroadcastingProperty<bool> IsChecked => _isChecked;

    /// <summary>Called once.</summary>
    public void Initialise(bool isChecked)
    {
        _toggle = SceneObject.GetComponentsInChildren<Toggle>(includeInactive: true)[0];
        _toggle.Changed += isOn => _isChecked.Value = isOn;
        ResetToDefaults(isChecked);
    }

    public void ResetToDefaults(bool isChecked)
    {
        _isChecked.Value = isChecked;
        _toggle.IsOn = isChecked;
    }
}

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

/// <summary>Keeps the toggle "open to challenges" and the hint beside it in step with the link to Discord.</summary>
public static class OpenToChallengeToggleBinder
{
    /// <param name="isToggleInitialised">The toggle takes its stored value only once, so that the player's choice stays.</param>
    /// <param name="messageBox">For what the hint's link button has to say.</param>
    public static void Refresh(
        ToggleController? toggle, SceneObject? discordHint, SettingsManager? settingsManager, ref bool isToggleInitialised, MessageBoxBig? messageBox = null)
    {
        discordHint?.IsActive = DiscordAppConfig.HasBot && !DiscordLinkStatus.IsLinked;
        if (discordHint is { IsActive: true })
            DiscordLinkPresenter.Refresh(discordHint, messageBox);
        if (toggle is null)
            return;

        toggle.SceneObject.IsActive = true;
        if (settingsManager is null || isToggleInitialised)
            return;

        toggle.Initialise(settingsManager.OpenToChallenge);
        isToggleInitialised = true;
    }

    // Also on a page that is hidden: else a change would outlast leaving the screen from another tab.
    public static void ResetIfReady(ToggleController? toggle, bool isToggleInitialised, bool openToChallenge)
    {
        if (isToggleInitialised && toggle is { SceneObject.IsActive: true })
            toggle.ResetToDefaults(openToChallenge);
    }
}
