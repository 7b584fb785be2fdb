using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Ironwake.Online.Client;

/// <summary>Where a server is, and how it proves to be that one: "https://name:7421", or that with "#" and a fingerprint.</summary>
public sealed class ServerAddress
{
    /// <summary>The environment variable that names a server.</summary>
    public const string Variable = "IRONWAKE_SERVER";

    /// <summary>A server takes only so many from one address, where several players may live.</summary>
    private const int MaxConnections = 4;

    private readonly string? _fingerprint;
    private readonly string? _socket;

    private ServerAddress(Uri uri, string? fingerprint = null, string? socket = null) => (Uri, _fingerprint, _socket) = (uri, fingerprint, socket);

    public Uri Uri { get; }

    public bool IsEncrypted => Uri.Scheme == Uri.UriSchemeHttps;

    /// <summary>What all servers that know the same players have in common, as far as that can be told. Those of one database share a certificate.</summary>
    internal string Group => _fingerprint?.ToLowerInvariant() ?? Uri.ToString();

    /// <exception cref="FormatException">It is no address, or one that would send secrets in the clear.</exception>
    public static ServerAddress Parse(string text)
    {
        if (!Uri.TryCreate(text.Trim(), UriKind.Absolute, out Uri? uri) || uri.Scheme is not ("http" or "https"))
            throw new FormatException($"\"{text}\" is no server's address. It looks like https://name:7421.");
        if (uri.Scheme == Uri.UriSchemeHttp && !uri.IsLoopback)
            throw new FormatException("A server on another machine is reached by https only.");

        string? fingerprint = uri.Fragment is ['#', _, ..] ? uri.Fragment[1..] : null;
        if (fingerprint is not null && (fingerprint.Length != 2 * SHA256.HashSizeInBytes || !fingerprint.All(char.IsAsciiHexDigit)))
            throw new FormatException("The fingerprint behind the server's address is not complete.");
        return new ServerAddress(new Uri(uri.GetLeftPart(UriPartial.Authority)), fingerprint);
    }

    /// <summary>A server on this machine that listens at a socket file, which opens only to those who may write it.</summary>
    /// <remarks>All share a name, which nobody looks up, so a player keeps the account that goes by it.</remarks>
    public static ServerAddress OfSocket(string path) => new(new Uri("http://127.0.0.1:7420"), socket: path);

    public static string GetFingerprint(X509Certificate certificate) =>
        Convert.ToHexStringLower(certificate.GetCertHash(HashAlgorithmName.SHA256));

    public override string ToString() => Uri.GetLeftPart(UriPartial.Authority) + (_fingerprint is null ? "" : $"#{_fingerprint}");

    /// <summary>Accepts exactly the certificate with the fingerprint, or without one those that the system trusts.</summary>
    internal SocketsHttpHandler CreateHandler() => new()
    {
        AllowAutoRedirect = false,
        UseCookies = false,
        MaxConnectionsPerServer = MaxConnections,
        UseProxy = !Uri.IsLoopback,
        ConnectCallback = _socket is null ? null : ConnectToSocket,
        SslOptions =
        {
            RemoteCertificateValidationCallback = (_, certificate, _, errors) => _fingerprint is null
                ? errors == SslPolicyErrors.None
                : certificate is not null && _fingerprint.Equals(GetFingerprint(certificate), StringComparison.OrdinalIgnoreCase),
        },
    };

    private async ValueTask<Stream> ConnectToSocket(SocketsHttpConnectionContext context, CancellationToken cancellation)
    {
        Socket socket = new(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        try
        {
            await socket.ConnectAsync(new UnixDomainSocketEndPoint(_socket!), cancellation);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }
}
