using System.Globalization;
using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Localisation;
using Ironwake.UI;

namespace Ironwake.Utils.Localisation;

/// <summary>
/// A developer's panel that tries out how texts are set in each language while the game runs. F10 shows and hides it.
/// Players never see it, so its texts are not in the string tables.
/// </summary>
public sealed class FontTuningOverlay : SceneComponent
{
    private const int InFrontOfAll = 1000;
    private const float Width = 560;
    private const float MessageTime = 3;

    private readonly List<Tuner> _tuners = [];
    private Image _panel = null!;
    private Label _locale = null!;
    private Toggle _isBold = null!;
    private Label _message = null!;
    private DelayedCall? _messageEnd;

    private static TextCatalogue Texts => GameHost.Current.Texts;

    /// <summary>Adds the hidden panel, which stays through all scenes. There is never more than one.</summary>
    public static void AddTo(Scene scene)
    {
        if (GameHost.Current.Scenes.FindAll<FontTuningOverlay>(includeInactive: true).Count == 0)
            scene.AddCanvas("FontTuningOverlay", InFrontOfAll).SceneObject.AddComponent<FontTuningOverlay>();
    }

    protected override void OnCreated()
    {
        Build();
        Pull();
        EnsureExportFileExists();
        _panel.SceneObject.IsActive = false;
    }

    protected override void OnFirstFrame() => GameHost.Current.Scenes.Keep(SceneObject);

    protected override void OnFrame()
    {
        if (GameHost.Current.Input.WasPressed(KeyCode.F10))
            _panel.SceneObject.IsActive = !_panel.SceneObject.IsActive;
    }

    private void Build()
    {
        Canvas canvas = SceneObject.GetRequiredComponent<Canvas>();
        _panel = canvas.AddPanel("Panel").Pin(Anchor.TopLeft, new Vector2(10, -10), new Vector2(Width, 0)).StackDown(8, 20);
        _panel.AddLabel("Font Tuning (Dev)  —  Toggle: F10", TextStyles.Heading);
        _panel.AddLabel($"Save file: {FontTuningOverrides.OverridesPath}", TextStyles.Body with { Size = 14 });

        RectTransform picker = AddRow();
        picker.AddLabel("Locale:");
        picker.AddButton("<", () => CycleLocale(-1));
        _locale = picker.AddLabel("", TextStyles.Control);
        picker.AddButton(">", () => CycleLocale(1));

        _tuners.Add(new Tuner(_panel, FontValues.Scale, 0.5f, 2, 0.01f, 1));
        _tuners.Add(new Tuner(_panel, FontValues.HeadingScale, 0.5f, 2, 0.01f, 1));
        _tuners.Add(new Tuner(_panel, FontValues.RegularScale, 0.5f, 2, 0.01f, 1));
        _tuners.Add(new Tuner(_panel, FontValues.HeadingY, -40, 40, 0.5f, 0));
        _tuners.Add(new Tuner(_panel, FontValues.RegularY, -40, 40, 0.5f, 0));
        _isBold = _panel.AddToggle("Bold (Fonts table key: Bold)");

        RectTransform uses = AddRow();
        uses.AddButton("Apply (live)", Apply);
        uses.AddButton("Save (file)", Save);
        uses.AddButton("Copy JSON", CopyJson);
        AddRow().AddButton("Copy save path", CopyPath);
        AddRow().AddButton("Reload from tables/overrides", Reload);
        AddRow().AddButton("Clear overrides (this locale)", Clear, PlainLooks.Accent);
        _message = _panel.AddLabel("");
    }

    private RectTransform AddRow() => _panel.AddRect("Row").Sized(0, 44).StackRight(8);

    /// <summary>Gives the developer a file to begin with.</summary>
    private void EnsureExportFileExists()
    {
        if (File.Exists(FontTuningOverrides.OverridesPath))
            return;

        Push();
        FontTuningOverrides.SaveToDisk();
    }

    private void Apply()
    {
        Push();
        RefreshAllFontChanges();
        Say("Applied overrides (in memory).");
    }

    private void Save()
    {
        Push();
        Say(FontTuningOverrides.SaveToDisk() ? $"Saved: {FontTuningOverrides.OverridesPath}" : "Not saved; see the log.");
    }

    private void CopyJson()
    {
        Push();
        GameHost.Current.Window.ClipboardText = FontTuningOverrides.ExportJsonString();
        Say("Copied JSON to clipboard.");
    }

    private void CopyPath()
    {
        GameHost.Current.Window.ClipboardText = FontTuningOverrides.OverridesPath;
        Say("Copied save path to clipboard.");
    }

    private void Reload()
    {
        Pull();
        Say("Reloaded.");
    }

    private void Clear()
    {
        FontTuningOverrides.ClearCurrentLocale();
        FontTuningOverrides.SaveToDisk();
        Pull();
        RefreshAllFontChanges();
        Say("Cleared overrides for current locale.");
    }

    private void CycleLocale(int step)
    {
        IReadOnlyList<Locale> locales = Texts.Locales;
        if (locales.Count == 0)
            return;

        int place = locales.ToList().IndexOf(Texts.SelectedLocale!);
        Locale next = locales[(place + step + locales.Count) % locales.Count];
        Texts.Select(next);
        Pull();
        Say($"Switched locale: {next.Name}");
    }

    /// <summary>Shows the values of the selected language.</summary>
    private void Pull()
    {
        _locale.Text = Texts.SelectedLocale?.Name ?? "(none)";
        _tuners.ForEach(tuner => tuner.Pull());
        _isBold.SetSilently(FontValues.IsTrue(FontValues.Bold));
    }

    /// <summary>Makes what the panel shows the values of the selected language.</summary>
    private void Push()
    {
        _tuners.ForEach(tuner => tuner.Push());
        FontTuningOverrides.SetBoolForCurrentLocale(FontValues.Bold, _isBold.IsOn);
    }

    private void Say(string message)
    {
        _message.Text = message;
        _messageEnd?.Cancel();
        _messageEnd = CallAfter(MessageTime, () => _message.Text = "", TimeBase.Real);
    }

    private static void RefreshAllFontChanges()
    {
        foreach (LocalisationFontChanges changes in GameHost.Current.Scenes.FindAll<LocalisationFontChanges>(includeInactive: true))
            changes.RefreshFontChanges();
    }

    /// <summary>A slider for one value, which goes in steps.</summary>
    private sealed class Tuner
    {
        private readonly string _key;
        private readonly float _step;
        private readonly float _usual;
        private readonly Slider _slider;
        private readonly Label _label;

        public Tuner(SceneComponent parent, string key, float minimum, float maximum, float step, float usual)
        {
            _key = key;
            _step = step;
            _usual = usual;
            _label = parent.AddLabel("");
            _slider = parent.AddSlider(minimum, maximum, usual, _ => ShowValue()).Sized(0, 28);
        }

        private float Value => MathF.Round(_slider.Value / _step) * _step;

        public void Pull()
        {
            _slider.SetSilently(FontValues.FindNumber(_key) ?? _usual);
            ShowValue();
        }

        public void Push() => FontTuningOverrides.SetFloatForCurrentLocale(_key, Value);

        private void ShowValue() => _label.Text = $"{_key}  {Value.ToString("0.###", CultureInfo.InvariantCulture)}";
    }
}
