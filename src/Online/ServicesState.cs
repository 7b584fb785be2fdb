namespace Ironwake.Online;

/// <summary>How far <see cref="IOnlineServices.Initialise"/> has come.</summary>
public enum ServicesState
{
    Uninitialised,
    Initialising,
    Initialised,
}
