namespace Ironwake.Online;

/// <summary>A failed request of <see cref="IEconomy"/>. Its code is one of <see cref="ErrorCodes"/>.</summary>
public sealed class EconomyException(int errorCode, string message, Exception? inner = null)
    : RequestFailedException(errorCode, message, inner);
