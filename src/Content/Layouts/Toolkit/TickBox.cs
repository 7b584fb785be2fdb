using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>An empty box, and over it the white one with a red tick that says "included" or "on".</summary>
internal sealed class TickBox
{
    private const float TickMargin = 4;

    /// <summary>So far the white box reaches over the empty one, whose smoothed corners would show beside its own.</summary>
    private const float Overlap = 1;

    public TickBox(SceneComponent parent, string id)
    {
        Root = parent.AddBox(id, Theme.Empty).Sized(Theme.IconSize, Theme.IconSize);
        Tick = Root.AddBox("Tick", Theme.White).Stretch(-Overlap).Hidden();
        Tick.AddIcon("Tick").Stretch(TickMargin).Tinted(Theme.Red);
    }

    public Image Root { get; }

    /// <summary>Its object is inactive at first.</summary>
    public Image Tick { get; }
}
