using Ironwake.Online;

namespace Ironwake.PvP.Matchplay.Tickets;

/// <summary>A failed request of <see cref="IMatchmaker"/>.</summary>
public sealed class MatchmakerServiceException(int errorCode, string message) : RequestFailedException(errorCode, message);
