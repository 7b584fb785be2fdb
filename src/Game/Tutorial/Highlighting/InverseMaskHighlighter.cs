using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Tutorial.Highlighting;

/// <summary>The hole in the mask, with whatever frames it.</summary>
public sealed class InverseMaskHighlighter : SceneComponent, ICoreHighlighter
{
    /// <summary>Shown with the mask, which covers the usual way to the menu.</summary>
    public SceneObject? ModalMainMenuButton { get; init; }

    public void Highlight(HighlightArgs args)
    {
        SceneObject.GetRequiredComponent<RectTransform>().Size = args.Size / Transform.Scale;
        Transform.Position2D = args.CenterPosition;
        Show(true);
    }

    public void Unhighlight() => Show(false);

    private void Show(bool isShown)
    {
        SceneObject.IsActive = isShown;
        ModalMainMenuButton?.IsActive = isShown;
    }
}
