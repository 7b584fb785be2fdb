namespace Ironwake.Engine.Interface;

/// <summary>Makes everything on and below its object fainter, idle or transparent to the pointer.</summary>
public sealed class CanvasGroup : Element
{
    /// <summary>From 0 to 1; multiplies with that of the groups above.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Whether controls react. They show themselves disabled otherwise.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether the pointer is caught. If not, it reaches what lies behind.</summary>
    public bool CatchesPointer { get; set; } = true;

    internal override void OnAttached()
    {
        base.OnAttached();
        RectTransform.Group = this;
    }

    /// <summary>Whether every group from the object upwards lets controls react.</summary>
    internal static bool IsInteractableAt(SceneObject sceneObject)
    {
        for (SceneObject? at = sceneObject; at is not null; at = at.Parent)
        {
            if (at.RectTransform?.Group is { IsInteractable: false, IsEnabled: true, IsGone: false })
                return false;
        }

        return true;
    }

    /// <summary>The product of the opacities from the object upwards.</summary>
    internal static float OpacityAt(SceneObject? sceneObject)
    {
        float opacity = 1;
        for (SceneObject? at = sceneObject; at is not null; at = at.Parent)
        {
            if (at.RectTransform?.Group is { IsRunning: true } group)
                opacity *= group.Opacity;
        }

        return opacity;
    }
}
