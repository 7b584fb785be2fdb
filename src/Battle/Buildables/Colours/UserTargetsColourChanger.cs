using Ironwake.Engine.Drawing;

namespace Ironwake.Buildables.Colours;

/// <summary>Tints the target that the player looks at.</summary>
public class UserTargetsColourChanger
{
    private static readonly Colour Selected = Colour.FromBytes(186, 56, 32);

    public virtual ITarget? SelectedTarget
    {
        set
        {
            // Everything in the battle is a black silhouette.
            field?.Color = Colour.Black;
            field = value;
            field?.Color = Selected;
        }
    }
}
