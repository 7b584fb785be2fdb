namespace Ironwake.UI.Sound;

/// <summary>Names a sound.</summary>
/// <param name="Name">The clip's name inside its folder.</param>
public sealed record SoundKey(SoundType Type, string Name)
{
    public override string ToString() => Name;
}
