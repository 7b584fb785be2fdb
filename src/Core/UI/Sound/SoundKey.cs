namespace Ironwake.UI.Sound;

/// <summary>Names a sound.</summary>
/// <param name="Name">The clip's name inside its folder.</param>
public sealed record SoundKey(SoundType Type, string Name)
{
    public override string ToString() => Name;
}

/// <summary>A piece of battle music: the layer that always plays, and the one that danger adds.</summary>
public sealed record SoundKeyPair(SoundKey PrimaryKey, SoundKey SecondaryKey)
{
    /// <summary>The track's name.</summary>
    public override string ToString() => PrimaryKey.Name.Split('-')[0];
}

/// <summary>The kinds of sound. A kind's name is also that of the folder in which its clips lie.</summary>
public enum SoundType
{
    Deaths = 0,
    Engines = 1,
    Explosions = 2,
    Firing = 3,
    Completed = 4,
    Events = 5,
    Music = 6,
    UI = 7,
    Shields = 8,
}
