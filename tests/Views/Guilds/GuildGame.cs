using Engine;
using Game.Cloud;
using Game.Guilds;
using Game.Identity;
using Infrastructure.Waiting;

namespace Tests.Guilds;

/// A game whose player is signed in to the online world.
static class GuildGame
{
    extension(PlayedGame game)
    {
        public ArenaPlayer Lord => game.Host.Services.Get<ILocalArenaPlayerProvider>().LocalArenaPlayer!;
        public IGuildScreenUIController Page => game.Kingdom.Get<IGuildScreenUIController>();

        /// Signs in and closes the popups that this causes, since they would cover other screens.
        public void GoOnline()
        {
            _ = game.Kingdom;
            game.SignIn();
            game.HearAll();
        }

        /// Also works before the kingdom is open.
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

        /// Waits until there are rows of this type.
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
