using Engine;
using Game.Cloud;
using Game.Guilds;
using Game.Identity;
using Infrastructure.Waiting;

namespace Tests.Guilds;

/// A game whose player is known to the other lords.
static class GuildGame
{
    extension(PlayedGame game)
    {
        public ArenaPlayer Lord => game.Host.Services.Get<ILocalArenaPlayerProvider>().LocalArenaPlayer!;
        public IGuildScreenUIController Page => game.Kingdom.Get<IGuildScreenUIController>();

        /// News come home at the same moment, and would lie over whatever the test opens.
        public void GoOnline()
        {
            _ = game.Kingdom;
            game.SignIn();
            game.HearAll();
        }

        /// Also before the player comes home.
        public void SignIn()
        {
            var backend = game.Host.Services.Get<IFirebaseManager>();
            game.Open(() =>
            {
                backend.AuthenticateAnonymously();
                return Task.CompletedTask;
            });
            game.Until(() => backend.IsAuthenticated, "be known to the server").Open(() => backend.Login(game.Player));
            game.Host.Services.Get<ArenaManager>().Init().Forget();
            game.Until(() => game.Lord.IsReady, "be online");
        }

        /// Until there are rows of this kind.
        public void Await<T>() where T : Component => game.Until(() => game.Host.Scene.Root.GetAll<T>(includeInactive: false).Any(), $"see {typeof(T).Name}").Settled();

        public void JoinAny()
        {
            game.Open(async () =>
            {
                var guilds = game.Host.Services.Get<IGuildBackendServices>();
                var open = await guilds.GetGuildsForUser(GuildJoinType.Open);
                await guilds.JoinGuild(open.Value[0].guildId!);
            });
            game.Until(() => game.Lord is { HasGuild: true, guildItemData.displayName: not null }, "be in a guild").HearAll();
        }
    }
}
