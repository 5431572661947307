using System.Net;
using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Network;

/// A server's address. Only connections to the same computer may be unencrypted.
/// Behind a "#" may stand the fingerprint of the server's certificate, which then needs no certificate authority.
public sealed record ServerAddress(Uri Uri)
{
    const int FingerprintLength = 32;

    /// The name of the save folder for this server. Each server has its own, since a kingdom can't move between worlds.
    /// A server with a fingerprint keeps its folder when its address changes.
    public string Folder => Fingerprint ?? $"{Uri.IdnHost}-{Uri.Port}".Replace(':', '_');

    /// The validation for server addresses with a fingerprint, which only accepts the certificate with this fingerprint. Null for other addresses, for which
    /// the standard validation is used.
    public RemoteCertificateValidationCallback? CertificateValidation =>
        Fingerprint is null ? null : (_, certificate, _, _) => certificate is not null && FingerprintOf(certificate) == Fingerprint;

    string? Fingerprint => Uri.Fragment is ['#', .. var fingerprint] ? fingerprint.ToLowerInvariant() : null;

    /// The first half of the certificate's SHA-256 hash: short enough to type, and too long to forge.
    public static string FingerprintOf(X509Certificate certificate) =>
        certificate.GetCertHashString(HashAlgorithmName.SHA256)[..FingerprintLength].ToLowerInvariant();

    /// Parses "host", "host:port" or a whole URL, with or without a fingerprint. Null if it is invalid.
    public static ServerAddress? Parse(string text)
    {
        text = text.Trim();
        if (!text.Contains("://"))
        {
            var isPlain = Uri.TryCreate($"http://{text}", UriKind.Absolute, out var bare) && bare.Fragment == "" && IsOwnMachine(bare);
            text = (isPlain ? "http://" : "https://") + text;
        }
        if (!Uri.TryCreate(text, UriKind.Absolute, out var uri) || uri is not { UserInfo: "", Query: "" }) return null;
        if (uri.Scheme == Uri.UriSchemeHttp) return uri.Fragment == "" && IsOwnMachine(uri) ? new(uri) : null;
        return uri.Scheme == Uri.UriSchemeHttps && (uri.Fragment == "" || IsFingerprint(uri.Fragment[1..])) ? new(uri) : null;
    }

    /// Finds out within ten seconds who responds at this address.
    public Respondent FindRespondent()
    {
        var handler = new SocketsHttpHandler { SslOptions = { RemoteCertificateValidationCallback = CertificateValidation } };
        using var client = new HttpClient(handler) { Timeout = TimeSpan.FromSeconds(10) };
        try
        {
            using var answer = client.Send(new(HttpMethod.Head, Uri));
            return Respondent.Server;
        }
        // the first if the certificate isn't the expected one, the second if an encrypted server is called without encryption
        catch (HttpRequestException e) when (e.HttpRequestError is HttpRequestError.SecureConnectionError or HttpRequestError.ResponseEnded)
        {
            return Respondent.Other;
        }
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException) { return Respondent.Nobody; }
    }

    /// True for addresses that always mean this computer.
    public static bool IsOwnMachine(Uri uri) => uri.Host == "localhost" || IPAddress.TryParse(uri.IdnHost, out var address) && IPAddress.IsLoopback(address);

    static bool IsFingerprint(string text) => text.Length == FingerprintLength && text.All(char.IsAsciiHexDigit);
}

/// Who responds at a server's address. Other means that the address doesn't fit the server there, for example because its fingerprint is missing or wrong.
public enum Respondent { Nobody, Other, Server }
