namespace Ironwake.UI.Sound;

/// <summary>A piece of battle music: the layer that always plays, and the one that danger adds.</summary>
public sealed record SoundKeyPair(SoundKey PrimaryKey, SoundKey SecondaryKey)
{
    /// <summary>The track's name.</summary>
    public override string ToString() => PrimaryKey.Name.Split('-')[0];
}
