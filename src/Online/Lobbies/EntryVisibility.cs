namespace Ironwake.Online;

/// <summary>Who may read a <see cref="DataEntry"/>.</summary>
public enum EntryVisibility
{
    Member,
    Public,
}
