using Ironwake.Engine;

namespace Ironwake.UI.Panels;

/// <summary>The base of panels that come and go.</summary>
public class Panel : SceneComponent
{
    public virtual void Show() => SceneObject.IsActive = true;

    public virtual void Hide() => SceneObject.IsActive = false;
}
