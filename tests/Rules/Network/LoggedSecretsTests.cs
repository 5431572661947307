/*
 * Collects what a server writes to the console at the level Trace while a user takes a name, signs
 * in by a code, saves and ends a token, then searches it for these secrets. Console.Out belongs to
 * the whole process, so it is put back even after a failure.
 */
using Infrastructure.Cloud;
using Network;
using Tests.Cloud;
using Xunit;

namespace Tests.Network;

[Collection(nameof(Alone))]
public sealed class LoggedSecretsTests
{
    [Fact]
    public async Task No_log_at_any_level_tells_a_password_a_token_or_a_code()
    {
        using var log = new StringWriter();
        var console = Console.Out;
        Console.SetOut(TextWriter.Synchronized(log));
        List<string> secrets = ["open sesame"];
        try
        {
            using var sky = new Sky(isPeopled: false);
            using var server = new OpenServer(sky.World, "--Logging:LogLevel:Default=Trace");
            await using var owner = await RawGame.Enter(server.Address);
            await owner.Own("Rowan", secrets[0]);
            secrets.AddRange([owner.Token, await owner.Ask(nameof(IServerRequests.IssueCode))]);
            await using var again = await owner.Again();
            await again.Ask(nameof(IServerRequests.SignIn), new CloudCredential(IPlayerAccount.ProviderId, secrets[^1]));
            await again.Save(new ByteArrayContent([1]));
            await again.Ask(nameof(IServerRequests.EndToken), owner.UserId, owner.Token);
        }
        finally { Console.SetOut(console); }
        // Shows that the log was really collected. An empty one would pass the next check as well.
        Assert.Contains($"Rowan, {new RedactedText()}", $"{log}");
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, $"{log}"));
    }
}
