namespace Ironwake.Engine.Drawing;

/// <summary>A point that a smooth <see cref="Curve"/> goes through, with the slopes at which it arrives and leaves.</summary>
public readonly record struct CurveKey(float Place, float Value, float SlopeIn, float SlopeOut);
