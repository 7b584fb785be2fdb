namespace Ironwake.Engine.Drawing;

/// <summary>What the <see cref="SpriteMask"/>s drawn right before a renderer do to it.</summary>
public enum MaskInteraction
{
    None,
    VisibleInsideMask,
    VisibleOutsideMask,
}

internal static class MaskInteractionExtensions
{
    public static MaskUse ToMaskUse(this MaskInteraction interaction) => interaction switch
    {
        MaskInteraction.None => MaskUse.None,
        MaskInteraction.VisibleInsideMask => MaskUse.Inside,
        MaskInteraction.VisibleOutsideMask => MaskUse.Outside,
        _ => throw new ArgumentOutOfRangeException(nameof(interaction), interaction, null),
    };
}
