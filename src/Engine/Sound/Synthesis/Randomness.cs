namespace Ironwake.Engine.Sound.Synthesis;

/// <summary>Random numbers by place instead of by turn: the same place always gives the same one.</summary>
internal static class Randomness
{
    /// <summary>From −1 to 1.</summary>
    public static float Signed(uint seed, int place) => (int)Mix(seed + (uint)place * 0x9E3779B9) * (1f / int.MaxValue);

    /// <summary>From 0 to 1.</summary>
    public static float Unit(uint seed, int place) => 0.5f + 0.5f * Signed(seed, place);

    public static uint Mix(uint value)
    {
        value = (value ^ (value >> 16)) * 0x7FEB352D;
        value = (value ^ (value >> 15)) * 0x846CA68B;
        return value ^ (value >> 16);
    }

    /// <summary>A number for a text that is the same in every run.</summary>
    public static uint Hash(string text)
    {
        uint hash = 2166136261;
        foreach (char letter in text)
            hash = (hash ^ letter) * 16777619;
        return hash;
    }
}
