using System.Numerics;

namespace Ironwake.Engine.Interface;

/// <summary>Makes a rectangle as large as the text or the layout on the same object needs.</summary>
public sealed class ContentFitter : Element
{
    public bool FitsWidth { get; set; }

    public bool FitsHeight { get; set; }

    internal override void OnAttached()
    {
        base.OnAttached();
        RectTransform.Fitter = this;
    }

    /// <summary>Returns whether the size has changed.</summary>
    internal bool Refresh()
    {
        IContentSize? content = RectTransform.Layout ?? RectTransform.Graphic as IContentSize;
        if (content is null)
            return false;

        Vector2 before = RectTransform.Size;
        if (FitsWidth)
            RectTransform.Width = content.GetContentSize(float.PositiveInfinity).X;
        if (FitsHeight)
            RectTransform.Height = content.GetContentSize(RectTransform.Width).Y;
        return RectTransform.Size != before;
    }
}
