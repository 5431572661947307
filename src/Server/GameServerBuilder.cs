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
        if (Plain(builder.Configuration).FirstOrDefault() is { } plain) throw new UnencryptedAddressException(plain);
        var limits = builder.Configuration.GetRequiredSection(nameof(Limits)).Get<Limits>()!;
        builder.WebHost.ConfigureKestrel(options =>
        {
            options.AddServerHeader = false;
            options.Limits.MaxRequestBodySize = limits.FileBytes;
        });
        builder.Services.Configure<HostOptions>(options => options.ShutdownTimeout = TimeSpan.FromSeconds(5));
        builder.Services.AddSingleton(world);
        builder.Services.AddSingleton(limits);
        builder.Services.AddSingleton(TimeProvider.System);
        builder.Services.AddSingleton<LoginThrottle>();
        builder.Services.AddSingleton<SaveFileEndpoints>();
        builder.Services.AddSignalR(options =>
        {
            options.MaximumReceiveMessageSize = limits.CallBytes;
            options.AddFilter(new NullArgumentFilter());
        }).AddJsonProtocol(json =>
        {
            json.PayloadSerializerOptions.RespectNullableAnnotations = true;
            json.PayloadSerializerOptions.RespectRequiredConstructorParameters = true;
        });

        var app = builder.Build();
        app.Use((exchange, next) =>
        {
            if (!exchange.Request.Headers.ContainsKey("Origin")) return next(exchange);
            exchange.Response.StatusCode = StatusCodes.Status403Forbidden;      // requests with this header come from browsers, which aren't allowed
            return Task.CompletedTask;
        });
        app.MapHub<WorldHub>(ServerEndpoints.Questions);
        app.MapGet(ServerEndpoints.Pulse, () => "Thornvale");
        app.Services.GetRequiredService<SaveFileEndpoints>().Open(app);
        return app;
    }

    /// Returns addresses that would be reachable from outside without encryption.
    static IEnumerable<string> Plain(IConfiguration settings)
    {
        var endpoints = settings.GetSection("Kestrel:Endpoints").GetChildren().Select(endpoint => endpoint["Url"]).OfType<string>();
        var ports = (settings["http_ports"] ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries).Select(port => $"http://*:{port}");
        return (settings["urls"] ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries).Concat(ports).Concat(endpoints).Where(address =>
            BindingAddress.Parse(address) is { Scheme: not "https" } binding
                && !(Uri.TryCreate(address, UriKind.Absolute, out var uri) && ServerAddress.IsOwnMachine(uri)));
    }
}

public sealed class UnencryptedAddressException(string address)
    : Exception($"{address} isn't encrypted, and so only an address of this machine would do. Passwords and tokens go over the line.");
