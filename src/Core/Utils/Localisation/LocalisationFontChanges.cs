using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;

namespace Ironwake.Utils.Localisation;

/// <summary>Sets the label on the same object as the selected language needs it: font, size, height and weight.</summary>
public sealed class LocalisationFontChanges : SceneComponent
{
    private Label? _label;
    private TextStyle _design = TextStyle.Default;
    private TextStyle? _adapted;

    /// <summary>Whether the size of the letters may change.</summary>
    public bool AllowScaleAdjustment { get; init; } = true;

    /// <summary>Whether the text may stand higher or lower.</summary>
    public bool AllowPositionAdjustment { get; init; } = true;

    public void RefreshFontChanges()
    {
        if (_label is null || GameHost.Current.Texts.SelectedLocale is not { } locale)
            return;

        // A style that somebody else has given the label is its design.
        if (_label.Style != _adapted)
            _design = _label.Style;
        bool isHeading = LanguageFonts.IsHeading(_design);
        _adapted = LanguageFonts.Adapt(_design, locale, FindScale(isHeading), FontValues.IsTrue(FontValues.Bold));
        if (_label.Style != _adapted)
            _label.Style = _adapted;
        if (AllowPositionAdjustment)
            _label.RaisedBy = FontValues.FindNumber(isHeading ? FontValues.HeadingY : FontValues.RegularY) ?? 0;
    }

    protected override void OnCreated()
    {
        _label = GetComponent<Label>();
        if (_label is null)
            Log.Warning($"{SceneObject.Path}: {nameof(LocalisationFontChanges)} requires a {nameof(Label)}.");
    }

    protected override void OnFirstFrame() => RefreshFontChanges();

    protected override void OnEnabled()
    {
        GameHost.Current.Texts.LocaleChanged += RefreshFontChanges;

        // The language may have changed while the label was hidden.
        if (_adapted is not null)
            RefreshFontChanges();
    }

    protected override void OnDisabled() => GameHost.Current.Texts.LocaleChanged -= RefreshFontChanges;

    private float FindScale(bool isHeading) => !AllowScaleAdjustment ? 1
        : FontValues.FindNumber(FontValues.Scale)
        ?? FontValues.FindNumber(isHeading ? FontValues.HeadingScale : FontValues.RegularScale)
        ?? 1;
}
