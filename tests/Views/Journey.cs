using Engine.Input;
using Game.Shell;
using Xunit;

namespace Tests;

/// Plays by clicks, without a window: game.Tap("Battle").Tap("Stage2").See("Enemies"). Elements are found by the names and texts of StageInspector.
static class Journey
{
    /// In seconds of game time.
    const double Delay = 30;

    extension(PlayedGame game)
    {
        /// Waits until the element is visible and nothing covers it, then taps it.
        public PlayedGame Tap(string name)
        {
            game.Until(() => game.Host.StageInspector.PointOf(name) is not null, $"tap {name}");
            var point = game.Host.StageInspector.PointOf(name)!.Value;
            game.Click(point.X, point.Y);
            return game;
        }

        public PlayedGame See(string name, double seconds = Delay) => game.Until(() => game.Host.StageInspector.Sees(name), $"see {name}", seconds);

        public PlayedGame Miss(string name) => game.Until(() => !game.Host.StageInspector.Sees(name), $"miss {name}");

        /// Waits until newly opened screens have stopped moving and their pictures are drawn.
        public PlayedGame Settled()
        {
            do game.Until(() => !game.Stack.IsScreenAboutToShow, "see what is on its way").Host.Run(seconds: .4);
            while (game.Stack.IsScreenAboutToShow);
            return game;
        }

        /// Closes all popups that open at home, until no more follow.
        public PlayedGame HearAll(Action? listen = null)
        {
            for (var quiet = 0; quiet < 5; quiet++)
            {
                game.Host.Run(seconds: 1);
                var isWaiting = game.Stack.IsScreenAboutToShow || game.Host.Services.Get<ILoadingProgressOverlay>().IsDisplaying();
                if (isWaiting) Thread.Sleep(20);                  // gives other threads time to draw pictures and reload the kingdom
                if (isWaiting || game.Stack.TopScreen is not null) quiet = 0;
                listen?.Invoke();
                game.Stack.CloseAllScreens();
            }
            return game;
        }

        public PlayedGame Press(Key key) => game.Write(keyboard => keyboard.Press(key));

        public PlayedGame Type(string text) => game.Write(keyboard => keyboard.Type(text));

        /// Otherwise the test fails, with a picture and a list of the elements that could be tapped.
        public PlayedGame Until(Func<bool> test, string what, double seconds = Delay)
        {
            const int SlowLooks = 1000;                           // real time before giving up, since other threads can be slow on a busy machine
            for (var looks = seconds * 10; !test(); looks--)
            {
                Assert.Empty(game.Host.Errors);
                if (looks < -SlowLooks) Assert.Fail(game.Stuck(what));
                if (looks <= 0 || game.Host.Services.Get<ILoadingProgressOverlay>().IsDisplaying()) Thread.Sleep(10);
                game.Host.Run(seconds: .1);
            }
            return game;
        }

        /// Waits during a battle, and skips its dialogs.
        public PlayedGame Fought(Func<bool> test, string what)
        {
            for (; ; game.Tap("Skip").Miss("Skip"))
            {
                game.Until(() => test() || game.Host.StageInspector.Sees("Skip"), what, seconds: 600);
                if (test()) return game;
            }
        }

        PlayedGame Write(Action<Keyboard> stroke)
        {
            stroke(game.Host.Keyboard);
            game.Host.Run(seconds: .1);
            return game;
        }

        string Stuck(string what)
        {
            var picture = $"Stuck-{string.Concat(what.Where(char.IsLetterOrDigit))}";
            game.SavePicture(picture);
            return $"Stuck at \"{what}\", see {Path.Combine(Picture.Folder, picture)}.png. These can be tapped:\n{string.Join('\n', game.Host.StageInspector.TapTargets)}";
        }
    }
}
