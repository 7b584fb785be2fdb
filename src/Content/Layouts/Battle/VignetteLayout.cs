using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.Scenes.BattleScene;

namespace Ironwake.Content.Layouts.Battle;

/// <summary>Two black shutters that meet on the horizon and open from there.</summary>
internal static class VignetteLayout
{
    public const int SortingOrder = 100;

    /// <summary>The horizon's height as a share of the screen's.</summary>
    private const float Horizon = 0.35f;

    public static Animator AddTo(Scene scene)
    {
        Canvas canvas = scene.AddCanvas("Vignette", SortingOrder);
        Image upper = AddShutter(canvas, "Upper");
        Image lower = AddShutter(canvas, "Lower");
        Open(0);
        return canvas.SceneObject.AddComponent(new Animator(new AnimationClip("Opening", BattleGod.COUNTDOWN_DURATION, Open)));

        void Open(float time)
        {
            // Slow at first, so that hardly a chink opens while the battle loads.
            float gap = time * time * time * (4 - 3 * time);
            upper.RectTransform.SetAnchors(new Vector2(0, float.Lerp(Horizon, 1, gap)), Vector2.One);
            lower.RectTransform.SetAnchors(Vector2.Zero, new Vector2(1, float.Lerp(Horizon, 0, gap)));
        }
    }

    private static Image AddShutter(Canvas canvas, string name) =>
        canvas.SceneObject.AddChild(name).AddComponent(new Image { Colour = Palette.Ink }).Stretch();
}
