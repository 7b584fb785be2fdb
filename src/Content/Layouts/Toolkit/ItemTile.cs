using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>A tile with a thing's silhouette and name. <see cref="Attach"/> makes it a button.</summary>
internal sealed class ItemTile
{
    private const float DiscDiameter = 136;
    private const float NameHeight = 52;

    public ItemTile(SceneComponent parent, string id) : this(parent.AddButtonFace(id, ButtonLooks.Secondary, Theme.TileSize)) { }

    /// <summary>On a face of <see cref="Theme.TileSize"/> that is there already, such as a template's.</summary>
    public ItemTile(ButtonFace face)
    {
        Face = face;
        Disc = new Disc(Face, "Disc", DiscDiameter);
        Disc.Root.Pin(Anchor.Top, new Vector2(0, -Theme.CardPadding));
        Name = Face.AddText("Name", Theme.TileName.Centred().Shrinking())
            .Pin(Anchor.Bottom, new Vector2(0, Theme.SmallGap), new Vector2(Theme.TileSize.X - Theme.Gap, NameHeight));
        Face.AddFace(Name);
        NewMark = Face.AddNewMark();
    }

    public ButtonFace Face { get; }

    public Disc Disc { get; }

    public Label Name { get; }

    /// <summary>Inactive at first.</summary>
    public SceneObject NewMark { get; }

    /// <summary>The box in the upper right corner that says whether the thing is included.</summary>
    public TickBox AddTickBox()
    {
        TickBox box = new(Face, "Included");
        box.Root.Pin(Anchor.TopRight, new Vector2(-Theme.SmallGap));
        return box;
    }

    public T Attach<T>(T controller) where T : SceneComponent => Face.SceneObject.AddComponent(controller);
}
