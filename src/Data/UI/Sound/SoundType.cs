namespace Ironwake.UI.Sound;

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
