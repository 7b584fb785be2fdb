using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Ironwake.Engine.Drawing.Particles;

/// <summary>Sines from two parabolas: right to a thousandth, which no eye can tell, and many times as quick.</summary>
internal static class RoughSine
{
    private const float Correction = 0.225f;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector<float> Of(Vector<float> radians)
    {
        Vector<float> turns = radians * (1 / MathF.Tau);
        turns -= Vector.Round(turns);
        Vector<float> parabola = turns * (Vector.Create(8f) - Vector.Abs(turns) * 16);
        return parabola + (parabola * Vector.Abs(parabola) - parabola) * Correction;
    }

    /// <summary>The cosine and the sine.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector2 Direction(float radians) =>
        Of(new Vector2(radians + MathF.PI / 2, radians).AsVector128().AsVector()).AsVector128().AsVector2();
}
