using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>A thing as menus show it: its black silhouette on a red disc. The controller sets the picture's sprite.</summary>
internal sealed class Disc
{
    public Disc(SceneComponent parent, string id, float diameter)
    {
        Root = parent.AddCircle(id, diameter, Theme.Red);
        Picture = Root.AddImage("Picture").Stretch().Tinted(Theme.Silhouette);
        Picture.IsInscribed = true;
    }

    public Image Root { get; }

    public Image Picture { get; }

    /// <summary>Adds the place for a body kit's paint, which keeps its colours.</summary>
    public Image AddPaintwork()
    {
        Image paintwork = Picture.AddImage("Paintwork").Stretch();
        paintwork.IsInscribed = true;
        return paintwork;
    }

    /// <summary>Readies the picture for a captain's portrait, which is round and has its own colours.</summary>
    public Image AsPortrait()
    {
        Picture.IsInscribed = false;
        return Picture.Tinted(Theme.White);
    }
}
