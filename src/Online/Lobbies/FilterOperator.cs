namespace Ironwake.Online;

/// <summary>How a <see cref="LobbyFilter"/> compares a lobby's field with its value.</summary>
public enum FilterOperator
{
    Equal,
    AtLeast,
    AtMost,
}
