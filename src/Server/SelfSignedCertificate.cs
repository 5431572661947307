using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Backend.Store;
using Microsoft.AspNetCore.Http;
using Network;

namespace Server;

/// The server's own certificate, used if none is configured. Games recognise the server by its fingerprint, so it is created once and kept in the world's file.
sealed class SelfSignedCertificate(WorldHost host)
{
    const string Record = "secrets/certificate";
    X509Certificate2? loaded;

    public X509Certificate2 Load()
    {
        if (loaded is not null) return loaded;
        var stored = host.Do(world => world.Transact(() => ReadOrCreate(world.Store))).GetAwaiter().GetResult();
        return loaded = X509CertificateLoader.LoadPkcs12(Convert.FromBase64String(stored), password: null);
    }

    string ReadOrCreate(BackendStore store)
    {
        if (store.Read(Record) is { } known) return (string)known!;
        var formerFile = Path.Combine(store.Folder, "certificate.pfx");       // of older versions; backups of that time need it, so it stays
        var certificate = Convert.ToBase64String(File.Exists(formerFile) ? File.ReadAllBytes(formerFile) : Create());
        store.Write(Record, certificate);
        return certificate;
    }

    /// Returns the commands with which other players start the game and connect to this server at the given addresses. Empty if the server doesn't use its
    /// own certificate.
    public IEnumerable<string> JoinCommands(IEnumerable<string> addresses) =>
        from address in loaded is null ? [] : addresses.Select(BindingAddress.Parse)
        where address.Scheme == Uri.UriSchemeHttps
        let host = address.Host is "+" or "*" or "0.0.0.0" or "[::]" ? FindLocalAddress() : address.Host
        select $"./play --server {host}:{address.Port}#{ServerAddress.FingerprintOf(loaded!)}";

    /// Returns an address of this computer, preferably in a network that has a gateway.
    static string FindLocalAddress() =>
        (from card in NetworkInterface.GetAllNetworkInterfaces()
         where card is { OperationalStatus: OperationalStatus.Up, NetworkInterfaceType: not NetworkInterfaceType.Loopback }
         let properties = card.GetIPProperties()
         orderby properties.GatewayAddresses.Count descending
         from local in properties.UnicastAddresses
         where local.Address.AddressFamily == AddressFamily.InterNetwork
         select $"{local.Address}").FirstOrDefault(Environment.MachineName);

    static byte[] Create()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using var certificate = new CertificateRequest("CN=Thornvale", key, HashAlgorithmName.SHA256)
            .CreateSelfSigned(DateTimeOffset.UnixEpoch, DateTimeOffset.UnixEpoch.AddYears(200));
        return certificate.Export(X509ContentType.Pkcs12);
    }
}
