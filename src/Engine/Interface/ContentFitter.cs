using System.Numerics;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Makes a rectangle as large as the text, layout or scroll view on the same object needs. It yields where anchors or
/// the parent's layout decide a measure.
/// </summary>
public sealed class ContentFitter : Element
{
    public bool FitsWidth { get; set; }

    public bool FitsHeight { get; set; }

    public float LeastWidth { get; set; }

    public float GreatestWidth { get; set; } = float.PositiveInfinity;

    public float GreatestHeight { get; set; } = float.PositiveInfinity;

    internal override void OnAttached()
    {
        base.OnAttached();
        RectTransform.Fitter = this;
    }

    /// <summary>Returns whether the size has changed.</summary>
    internal bool Refresh()
    {
        IContentSize? content = RectTransform.Layout ?? RectTransform.Graphic as IContentSize ?? GetComponent<ScrollView>();
        if (content is null)
            return false;

        Vector2 before = RectTransform.Size;
        (bool isWidthGiven, bool isHeightGiven) = FindGivenMeasures();
        if (FitsWidth && !isWidthGiven)
            RectTransform.Width = Math.Clamp(MathF.Ceiling(content.GetContentSize(float.PositiveInfinity).X), LeastWidth, GreatestWidth);
        if (FitsHeight && !isHeightGiven)
            RectTransform.Height = Math.Min(GreatestHeight, content.GetContentSize(RectTransform.Width).Y);
        return RectTransform.Size != before;
    }

    private (bool Width, bool Height) FindGivenMeasures()
    {
        RectTransform rect = RectTransform;
        return rect.IsPlacedByLayout && SceneObject.Parent?.RectTransform?.Layout is { IsEnabled: true, IsGone: false } layout
            ? layout.Decides(rect)
            : (rect.AnchorMin.X != rect.AnchorMax.X, rect.AnchorMin.Y != rect.AnchorMax.Y);
    }
}
