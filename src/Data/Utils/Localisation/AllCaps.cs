/*
 * Listens to the object's LocalisedText while enabled and writes each new text to the Label in
 * capitals of the selected language.
 */
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Utils.Localisation;

/// <summary>Shows the localised text of the same object in capitals.</summary>
public sealed class AllCaps : SceneComponent
{
    protected override void OnEnabled()
    {
        LocalisedText text = SceneObject.GetRequiredComponent<LocalisedText>();
        text.Updated += Show;
        // Comes after the subscription, so that an update raised by the refresh reaches Show.
        text.Refresh();
    }

    protected override void OnDisabled()
    {
        if (GetComponent<LocalisedText>() is { } text)
            text.Updated -= Show;
    }

    private void Show(string text)
    {
        // ToUpper leaves 'ß' as it is, hence the replacement.
        if (GetComponent<Label>() is { } label && GameHost.Current.Texts.SelectedLocale is { } locale)
            label.Text = text.ToUpper(locale.Culture).Replace('ß', 'ẞ');
    }
}
