/*
 * Builds the server's web application but doesn't start it. Build first refuses addresses without
 * encryption, then reads the limits, chooses the certificate, registers the shared services and
 * finally maps the SignalR hub, the health check and the save files. The two private helpers read
 * the same configuration that Kestrel uses, so command-line arguments affect the checks as well.
 */
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Network;

namespace Server;

/// Creates the web application of the game server.
public static class GameServerBuilder
{
    /// <param name="arguments">Override settings, for example "--Urls=https://…" or "--Limits:Listeners=10".</param>
    public static WebApplication Build(WorldHost world, params string[] arguments)
    {
        var builder = WebApplication.CreateBuilder(new WebApplicationOptions { Args = arguments, ContentRootPath = AppContext.BaseDirectory });
        // Checked before anything is created or loaded. The first such address is enough to stop
        // the start.
        if (UnencryptedAddresses(builder.Configuration).FirstOrDefault() is { } plain) throw new UnencryptedAddressException(plain);
        // A missing section throws here, so the server doesn't run without configured limits.
        var limits = builder.Configuration.GetRequiredSection(nameof(Limits)).Get<Limits>()!;
        var certificate = new SelfSignedCertificate(world);
        var isOwnCertificate = !HasCertificate(builder.Configuration);
        if (isOwnCertificate) certificate.Load();                 // so that the world's first backup has it, too
        builder.WebHost.ConfigureKestrel(options =>
        {
            // Set as a default for HTTPS endpoints, and left out if the settings bring a
            // certificate of their own.
            if (isOwnCertificate) options.ConfigureHttpsDefaults(https => https.ServerCertificate = certificate.Load());
            options.AddServerHeader = false;
            // This also bounds the uploads that FileDoor collects in memory.
            options.Limits.MaxRequestBodySize = limits.FileBytes;
        });
        builder.Services.Configure<HostOptions>(options => options.ShutdownTimeout = TimeSpan.FromSeconds(5));
        // The container doesn't dispose objects that are handed to it ready-made, so the world
        // still has to be closed by whoever passed it to Build.
        builder.Services.AddSingleton(world);
        builder.Services.AddSingleton(limits);
        builder.Services.AddSingleton(certificate);
        builder.Services.AddSingleton(TimeProvider.System);
        // Must be a singleton: hub objects live for one call, and the quotas and wrong guesses
        // have to outlast them.
        builder.Services.AddSingleton<ClientThrottle>();
        builder.Services.AddSingleton<SaveFileEndpoints>();
        builder.Services.AddSignalR(options =>
        {
            options.MaximumReceiveMessageSize = limits.CallBytes;
            options.AddFilter(new NullArgumentFilter());
        }).AddJsonProtocol(json =>
        {
            // With these two options, a null for a non-nullable property or a missing constructor
            // parameter fails while the message is read, instead of reaching the hub's methods as
            // null.
            json.PayloadSerializerOptions.RespectNullableAnnotations = true;
            json.PayloadSerializerOptions.RespectRequiredConstructorParameters = true;
        });

        var app = builder.Build();
        // Runs ahead of the endpoints, so the hub, the health check and the files are all covered.
        app.Use((httpContext, next) =>
        {
            if (!httpContext.Request.Headers.ContainsKey("Origin")) return next(httpContext);
            httpContext.Response.StatusCode = StatusCodes.Status403Forbidden;      // only browsers send the Origin header, and they aren't allowed
            return Task.CompletedTask;
        });
        app.MapHub<ClientRequestHub>(ServerRoutes.Hub);
        app.MapGet(ServerRoutes.Health, () => "Thornvale");
        app.Services.GetRequiredService<SaveFileEndpoints>().Open(app);
        return app;
    }

    /// True if the server's settings name a certificate for HTTPS, for all of its addresses or for one.
    static bool HasCertificate(IConfiguration settings) =>
        settings.GetSection("Kestrel").AsEnumerable().Any(setting => setting.Key.Contains("Certificate", StringComparison.OrdinalIgnoreCase));

    /// Returns addresses that would be reachable from outside without encryption.
    static IEnumerable<string> UnencryptedAddresses(IConfiguration settings)
    {
        var endpoints = settings.GetSection("Kestrel:Endpoints").GetChildren().Select(endpoint => endpoint["Url"]).OfType<string>();
        var ports = (settings["http_ports"] ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries).Select(port => $"http://*:{port}");
        return (settings["urls"] ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries).Concat(ports).Concat(endpoints).Where(address =>
            BindingAddress.Parse(address) is { Scheme: not "https" } binding
                && !(Uri.TryCreate(address, UriKind.Absolute, out var uri) && ServerAddress.IsOwnMachine(uri)));
    }
}

/// <summary>
/// Thrown by Build before the application exists, so no port has been opened yet.
/// </summary>
public sealed class UnencryptedAddressException(string address)
    : Exception($"{address} isn't encrypted, and passwords and tokens go over the line. For other machines, begin the address with https.");
