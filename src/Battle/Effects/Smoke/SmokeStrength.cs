namespace Ironwake.Effects.Smoke;

/// <summary>How thick the smoke of something damaged is.</summary>
public enum SmokeStrength
{
    None = 0,
    Weak = 1,
    Normal = 2,
    Strong = 3,
}
