using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;

namespace Ironwake.UI;

/// <summary>
/// A row of buttons with words of any length. If they need more room than there is, as they may in another language, all
/// become smaller together.
/// </summary>
/// <param name="room">For the whole row.</param>
public sealed class CrowdedRow(float room) : SceneComponent
{
    private const int Steps = 10;
    private const float SmallestWords = 0.75f;
    private const float SmallestPadding = 0.5f;

    private (StackLayout Layout, ContentFitter Fitter, Label Words)[] _buttons = [];
    private Edges _padding;
    private float _leastWidth;
    private TextStyle _style = TextStyle.Default;
    private bool _isFitted;

    protected override void OnCreated()
    {
        _buttons =
        [
            .. SceneObject.Children.Select(static button => (
                button.GetRequiredComponent<StackLayout>(),
                button.GetRequiredComponent<ContentFitter>(),
                button.GetComponentInChildren<Label>(includeInactive: true)!)),
        ];
        (StackLayout layout, ContentFitter fitter, Label words) = _buttons[0];
        (_padding, _leastWidth, _style) = (layout.Padding, fitter.LeastWidth, words.Style);
    }

    // The words are looked up whenever the row appears, and later than this.
    protected override void OnEnabled() => _isFitted = false;

    protected override void OnLateFrame()
    {
        for (int step = 0; !_isFitted; step++)
        {
            Squeeze((float)step / Steps);
            LayoutGroup.RefreshNow(SceneObject);
            _isFitted = step == Steps || SceneObject.GetRequiredComponent<StackLayout>().GetContentSize(room).X <= room;
        }
    }

    private void Squeeze(float share)
    {
        float words = float.Lerp(1, SmallestWords, share);
        float padding = float.Lerp(1, SmallestPadding, share);
        foreach ((StackLayout layout, ContentFitter fitter, Label label) in _buttons)
        {
            layout.Padding = new Edges(_padding.Left * padding, _padding.Top);
            fitter.LeastWidth = _leastWidth * (1 - share);
            label.Style = _style with { Size = _style.Size * words, LetterSpacing = _style.LetterSpacing * words };
        }
    }
}
