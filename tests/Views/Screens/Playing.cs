using Engine;
using Engine.Input;
using Game.Players;
using Infrastructure.Clocks;

namespace Tests.Screens;

/// Actions of a player on screens.
static class Playing
{
    extension(PlayedGame game)
    {
        /// A new player, with the kingdom open.
        public IPlayer PlayerAtHome()
        {
            var services = game.Kingdom;
            if (services.Get<ILocalPlayerProvider>().LocalPlayer is { } known) return known;
            var (player, provider) = (services.Get<IPlayerFactory>().Create(new() { playerData = new([], services.Get<ITimeProvider>()) }), services.Get<IMutableLocalPlayerProvider>());
            provider.Set(player);
            provider.TriggerReady();
            return player;
        }

        /// Clicks at the element's position, even if something covers it.
        public void Click(ISceneElement target)
        {
            var point = target.PointAt(target.GetCenterWorldPoint());
            game.Click(point.X, point.Y);
        }

        /// Waits until no screen is loading. Pictures are drawn by other threads, so the number of frames varies.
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
