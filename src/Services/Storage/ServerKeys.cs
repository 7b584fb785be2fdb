using System.Data.Common;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Xml.Linq;
using Dapper;
using Microsoft.AspNetCore.DataProtection.Repositories;

namespace Ironwake.Services.Storage;

/// <summary>The keys that seal tokens, and the self-made certificate. Servers that share a database share these.</summary>
internal sealed class ServerKeys(Database database) : IXmlRepository
{
    private const string TokenKey = "token";
    private const string Certificate = "certificate";
    private const int CertificateYears = 50;

    private int _numOfKnown;

    // The framework asks for these two without waiting.
    public IReadOnlyCollection<XElement> GetAllElements()
    {
        List<XElement> keys = [.. database.Read(sql => Read(sql, TokenKey)).GetAwaiter().GetResult().Select(XElement.Parse)];
        _numOfKnown = keys.Count;
        return keys;
    }

    /// <remarks>
    /// Where another server has made a key since this one looked, that serves both: the framework looks again after this.
    /// With one each, they would refuse each other's players for a day.
    /// </remarks>
    public void StoreElement(XElement element, string friendlyName) => database.Write(TokenKey, async sql =>
    {
        if ((await Read(sql, TokenKey)).Count() == _numOfKnown)
            await Add(sql, TokenKey, element.ToString());
    }).GetAwaiter().GetResult();

    /// <summary>The certificate for an operator who has none, made at first use. Players trust it by its fingerprint.</summary>
    public Task<X509Certificate2> GetCertificate() => database.Write(Certificate, async sql =>
    {
        string? stored = (await Read(sql, Certificate)).FirstOrDefault();
        if (stored is null)
            await Add(sql, Certificate, stored = Convert.ToBase64String(CreateCertificate()));
        return X509CertificateLoader.LoadPkcs12(Convert.FromBase64String(stored), password: null);
    });

    private static byte[] CreateCertificate()
    {
        using ECDsa key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        DateTimeOffset now = DateTimeOffset.UtcNow;
        using X509Certificate2 certificate = new CertificateRequest("CN=Ironwake", key, HashAlgorithmName.SHA256)
            .CreateSelfSigned(now.AddDays(-1), now.AddYears(CertificateYears));
        return certificate.Export(X509ContentType.Pkcs12);
    }

    private static Task<IEnumerable<string>> Read(DbConnection sql, string kind) =>
        sql.QueryAsync<string>("SELECT value FROM server_keys WHERE kind = @kind", new { kind });

    private static Task<int> Add(DbConnection sql, string kind, string value) => sql.ExecuteAsync(
        "INSERT INTO server_keys VALUES (@kind, @name, @value)", new { kind, name = Guid.NewGuid().ToString(), value });
}
