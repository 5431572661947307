using Engine;
using Engine.Input;
using Game.Players;
using Infrastructure.Clocks;

namespace Tests.Screens;

/// What a player does with screens.
static class Playing
{
    extension(PlayedGame game)
    {
        /// A new one, in the kingdom.
        public IPlayer PlayerAtHome()
        {
            var services = game.Kingdom;
            if (services.Get<ILocalPlayerProvider>().LocalPlayer is { } known) return known;
            var (player, provider) = (services.Get<IPlayerFactory>().Create(new() { playerData = new([], services.Get<ITimeProvider>()) }), services.Get<IMutableLocalPlayerProvider>());
            provider.Set(player);
            provider.TriggerReady();
            return player;
        }

        /// Where it is seen, whatever lies above it.
        public void Click(ISceneElement target)
        {
            var point = target.PointAt(target.GetCenterWorldPoint());
            game.Click(point.X, point.Y);
        }

        /// Until no screen is on its way: its pictures are drawn on other threads, however many frames that takes.
        public void Settle()
        {
            game.Host.Run(seconds: .05);
            while (game.Stack.IsScreenAboutToShow || game.Host.Touches.IsLocked) game.Host.Run(seconds: .05);
        }

        public void Back()
        {
            game.Host.Keyboard.Press(Key.Escape);
            game.Host.Run(seconds: .3);
        }
    }
}
