using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;

namespace Ironwake.UI.ScreensScene.SkirmishScreen;

/// <summary>Shows the cruiser that is chosen for one side of a skirmish, or a sign that chance will choose it.</summary>
public sealed class SkirmishCruiserPreview(IHullPicture hullPicture, SceneObject randomSign)
{
    /// <param name="hull">Nothing for a random one.</param>
    public void Show(HullKey? hull, Bodykit? bodykit = null)
    {
        hullPicture.Show(hull, bodykit);
        randomSign.IsActive = hull is null;
    }
}
