using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>What burns for good in a <see cref="Place"/>. Places are x from the middle and the altitude above the horizon.</summary>
internal static class Fires
{
    private const int NumOfPuffs = 22;
    private const float RiseInS = 9;
    private const float FirstPuffShare = 0.14f;
    private const float LastPuffShare = 0.62f;
    private const float Lean = 0.45f;
    private const float SmokeOpacity = 0.5f;
    private const int FlickersInARise = 23;

    /// <summary>A fire under a column of smoke that leans with the wind.</summary>
    public static void AddSmoke(this Place place, float x, float altitude, float height)
    {
        Vector2 foot = place.Above(x, altitude);
        for (int i = 0; i < NumOfPuffs; i++)
        {
            Image puff = place.AddSoft(SoftShape.Billow, foot, height * LastPuffShare);
            float phase = i;
            puff.SceneObject.AddComponent(new Ornament(RiseInS, time =>
            {
                puff.RectTransform.AnchoredPosition = foot + height * time * new Vector2(Lean * time + MathF.Sin(phase * phase) / 14, 1);
                puff.Transform.LocalScale = new Vector3(float.Lerp(FirstPuffShare, 1, time));
                puff.Transform.LocalRotation = new Rotation(float.RadiansToDegrees(phase * phase + time), false);
                puff.Colour = Theme.Silhouette.WithAlpha(SmokeOpacity * Math.Min(1, time * NumOfPuffs) * (1 - time));
            }) { NormalisedTime = phase / NumOfPuffs });
        }

        place.AddSoft(SoftShape.Glow, foot, height / 2).Tinted(Theme.Red.WithAlpha(SmokeOpacity));
        Image flame = place.AddSoft(SoftShape.Fireball, foot, height * FirstPuffShare);
        flame.SceneObject.AddComponent(new Ornament(RiseInS, time =>
            flame.Transform.LocalScale = new Vector3(1, 1 + MathF.Sin(time * MathF.Tau * FlickersInARise + x) / 6, 1)));
    }

    /// <summary>One of the soft pictures of light and smoke.</summary>
    /// <param name="centre">See <see cref="Place.Above"/>.</param>
    private static Image AddSoft(this SceneComponent parent, SoftShape shape, Vector2 centre, float size) =>
        parent.AddImage(shape.ToString(), new SoftSprite(shape, 1)).Pin(Anchor.Centre, centre, new Vector2(size));
}
