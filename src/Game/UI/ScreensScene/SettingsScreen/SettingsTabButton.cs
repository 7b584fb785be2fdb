using System.Numerics;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>A tab that is larger while it is the chosen one.</summary>
public sealed class SettingsTabButton : CanvasGroupButton
{
    private const float SMALL_SHARE = 0.9f;

    private Vector2 _defaultSize;

    public override bool IsSelected
    {
        set
        {
            base.IsSelected = value;
            if (value)
                MakeBig();
            else
                MakeSmall();
        }
    }

    public override void Initialise(SingleSoundPlayer? soundPlayer, Action? clickAction = null, IDismissableEmitter? parent = null)
    {
        base.Initialise(soundPlayer, clickAction, parent);
        _defaultSize = SceneObject.RectTransform!.Size;
    }

    public void MakeBig() => SceneObject.RectTransform!.Size = _defaultSize / SMALL_SHARE;

    public void MakeSmall() => SceneObject.RectTransform!.Size = _defaultSize;
}
