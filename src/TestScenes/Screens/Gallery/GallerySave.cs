namespace Ironwake.Scenes.Test.Screens.Gallery;

/// <summary>A saved game that a screen is worth seeing with.</summary>
internal enum GallerySave
{
    New,

    /// <summary>Everything is won and bought, and name and numbers are long.</summary>
    Full,
}
