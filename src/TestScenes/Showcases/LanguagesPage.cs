/*
 * Shows a heading and a sentence in several languages, one row each, and below them two lines that
 * follow the selected language. The rows get their fonts once, from the locale of their sample,
 * while the last two lines carry a component that changes theirs. The tuning overlay is added to
 * the same scene, so its effect can be seen on those lines.
 */
using Ironwake.Engine.Interface;
using Ironwake.Engine.Localisation;
using Ironwake.UI;
using Ironwake.Utils.Localisation;

namespace Ironwake.Scenes.Test.Showcases;

/// <summary>
/// How texts look in languages with other letters, for those who translate the game. Players never see it, so its texts
/// are not in the string tables.
/// </summary>
internal sealed class LanguagesPage : SceneComponent
{
    /// <summary>
    /// The code must be one that Locale.FromCode understands, because the row's fonts are chosen by
    /// it and not by the letters in the text.
    /// </summary>
    private static readonly (string Language, string Heading, string Text)[] Samples =
    [
        ("en", "OPEN FIRE", "The enemy cruiser has begun to shell us."),
        ("ar", "أطلقوا النار", "بدأ طراد العدو بقصفنا بـ 12 مدفعًا."),
        ("ja", "撃ち方始め", "敵の巡洋艦が砲撃を開始した。"),
        ("ko", "사격 개시", "적 순양함이 포격을 시작했다."),
        ("zh", "开火", "敌方巡洋舰已开始炮击。"),
        ("th", "เปิดฉากยิง", "เรือลาดตระเวนข้าศึกเริ่มระดมยิงเราแล้ว"),
        ("ru", "ОТКРЫТЬ ОГОНЬ", "Вражеский крейсер начал обстрел."),
    ];

    protected override void OnCreated()
    {
        Scene scene = SceneObject.Scene!;
        Canvas canvas = scene.AddCanvas("Languages");
        Image panel = canvas.AddPanel("Samples").Pin(Anchor.Right, new Vector2(-60, 0), new Vector2(1100, 0)).StackDown(14, 40);
        foreach ((string language, string heading, string text) in Samples)
            AddSample(panel, Locale.FromCode(language), heading, text);
        panel.AddLabel("THE SELECTED LANGUAGE", TextStyles.Title).SceneObject.AddComponent<LocalisationFontChanges>();
        panel.AddLabel("These two lines follow the tuning.", TextStyles.Body).SceneObject.AddComponent<LocalisationFontChanges>();
        FontTuningOverlay.AddTo(scene);
    }

    /// <summary>
    /// Starts from the same two styles for each language and adapts them to the locale, so that
    /// rows differ only by what the language needs.
    /// </summary>
    private static void AddSample(Image panel, Locale locale, string heading, string text)
    {
        RectTransform row = panel.AddRect(locale.Name).Sized(0, 90).StackRight(20);
        row.AddLabel(heading, LanguageFonts.Adapt(TextStyles.Title, locale));
        row.AddLabel(text, LanguageFonts.Adapt(TextStyles.Body, locale));
    }
}
