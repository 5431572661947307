/*
 * Parses address texts with ServerAddress and compares the resulting address and folder, or null
 * for a refused text. A second test makes two self-signed certificates, puts the fingerprint of
 * one into an address and calls that address's validation callback directly, without opening a
 * connection.
 */
using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Network;
using Xunit;

namespace Tests.Network;

public class ServerAddressTests
{
    const string Fingerprint = "0123456789abcdef0123456789abcdef";

    [Theory]
    [InlineData(" castle ", "https://castle/", "castle-443")]
    [InlineData("localhost:5150", "http://localhost:5150/", "localhost-5150")]
    [InlineData("https://castle:5150", "https://castle:5150/", "castle-5150")]
    [InlineData("10.0.0.7:5150#0123456789ABCDEF0123456789abcdef", "https://10.0.0.7:5150/", Fingerprint)]
    [InlineData($"localhost:5150#{Fingerprint}", "https://localhost:5150/", Fingerprint)]
    [InlineData("http://castle:5150", null, null)]
    [InlineData($"http://localhost:5150#{Fingerprint}", null, null)]
    [InlineData("10.0.0.7:5150#01234567", null, null)]
    [InlineData("10.0.0.7:5150#../../../../../../../../Thornvale", null, null)]
    public void Only_encrypted_lines_lead_to_other_machines(string text, string? url, string? folder)
    {
        // Parse gives null for a refused text, and the null-conditional accesses below turn that
        // into (null, null), so the same assertion covers accepted and refused rows.
        var address = ServerAddress.Parse(text);
        Assert.Equal((url, folder), (address?.Uri.GetLeftPart(UriPartial.Query), address?.Folder));
    }

    [Fact]
    public void A_fingerprint_lets_in_its_own_certificate_and_no_other()
    {
        // Both have the same subject name but different keys, so nothing but the certificate
        // itself can tell them apart.
        var (own, other) = (Certificate(), Certificate());
        var address = ServerAddress.Parse($"10.0.0.7:5150#{ServerAddress.FingerprintOf(own)}")!;
        Assert.Equal((true, false, false), (IsAccepted(own), IsAccepted(other), IsAccepted(null)));
        Assert.Null(ServerAddress.Parse("castle")!.CertificateValidation);

        // A chain error is reported in each call, as happens with a self-signed certificate, so
        // accepting the own one has to rest on its fingerprint.
        bool IsAccepted(X509Certificate2? certificate) => address.CertificateValidation!(this, certificate, null, SslPolicyErrors.RemoteCertificateChainErrors);
    }

    static X509Certificate2 Certificate()
    {
        using var key = ECDsa.Create();
        return new CertificateRequest("CN=Thornvale", key, HashAlgorithmName.SHA256).CreateSelfSigned(DateTimeOffset.UtcNow, DateTimeOffset.UtcNow.AddDays(1));
    }
}
