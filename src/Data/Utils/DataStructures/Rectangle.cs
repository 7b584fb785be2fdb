namespace Ironwake.Utils.DataStructures;

/// <summary>An upright area of the world.</summary>
public sealed record Rectangle(float MinX, float MaxX, float MinY, float MaxY);
