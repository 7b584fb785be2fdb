using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>Smoke and explosions in a <see cref="Place"/>. Places are x from the middle and the altitude above the horizon.</summary>
internal static class Fires
{
    private const int NumOfPuffs = 22;
    private const float RiseInS = 9;
    private const float FirstPuffShare = 0.14f;
    private const float LastPuffShare = 0.62f;
    private const float Lean = 0.45f;
    private const float SmokeOpacity = 0.5f;
    private const int FlickersInARise = 23;
    private const float JetFanInDegrees = 50;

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

    /// <summary>Returns what plays the explosion, from 0 to 1. At both ends nothing is seen.</summary>
    public static Action<float> AddBlast(this Place place, float x, float altitude, float size, bool hasWave = true)
    {
        Vector2 centre = place.Above(x, altitude);
        Image smoke = place.AddSoft(SoftShape.Billow, centre, size * 1.3f);
        Image wave = place.AddSoft(SoftShape.Ring, centre, size * 2);
        Image fire = place.AddSoft(SoftShape.Fireball, centre, size);
        Image flash = place.AddSoft(SoftShape.Flash, centre, size * 2);
        return time =>
        {
            Spread(smoke, Theme.Silhouette, time);
            Spread(fire, Theme.White, Math.Min(1, time * 1.5f));
            Spread(wave, Theme.Window.WithAlpha(SmokeOpacity), hasWave ? Math.Min(1, time * 3) : 0);
            Spread(flash, Theme.Window, Math.Min(1, time * 6));
        };
    }

    /// <summary>The same for a column of water that rises and falls back.</summary>
    public static Action<float> AddSplash(this Place place, float x, float height)
    {
        const int NumOfJets = 31;
        Image[] jets = [.. Enumerable.Range(0, NumOfJets).Select(_ => place.AddSoft(SoftShape.Smoke, place.Above(x, 0), height))];
        return time =>
        {
            for (int i = 0; i < jets.Length; i++)
            {
                // The jets fan out, and the middle ones reach highest.
                float side = 2f * i / (jets.Length - 1) - 1;
                float reach = (1.2f - Math.Abs(side)) * (1 + MathF.Sin(i * i) / 4) * MathF.Sqrt(Math.Max(0, MathF.Sin(time * MathF.PI)));
                Rotation lean = new(-side * JetFanInDegrees * time, false);
                Spread(jets[i], Theme.White.WithAlpha(SmokeOpacity), time);
                jets[i].RectTransform.AnchoredPosition = place.Above(x + side * height * (0.2f + time / 2), reach * height * 0.36f);
                jets[i].Transform.LocalScale = new Vector3(FirstPuffShare * (0.5f + time), reach, 1);
                jets[i].Transform.LocalRotation = lean;
            }
        };
    }

    /// <summary>One of the soft pictures of light and smoke.</summary>
    /// <param name="centre">See <see cref="Place.Above"/>.</param>
    public static Image AddSoft(this SceneComponent parent, SoftShape shape, Vector2 centre, float size) =>
        parent.AddImage(shape.ToString(), new SoftSprite(shape, 1)).Pin(Anchor.Centre, centre, new Vector2(size));

    private static void Spread(Image image, Colour colour, float time)
    {
        image.IsEnabled = time is > 0 and < 1;
        image.Colour = colour.WithAlpha(colour.A * (1 - Easing.In.Apply(time)));
        image.Transform.LocalScale = new Vector3(Easing.Out.Apply(Easing.Out.Apply(time)));
    }
}
