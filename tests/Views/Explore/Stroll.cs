using System.Numerics;
using Engine;
using Engine.Input;
using Game.Explore;
using Game.Explore.Party;
using Game.Shell;
using Game.Widgets.Stories;

namespace Tests.Explore;

/// Walks through a land with the keyboard, like a player who sees the way.
static class Stroll
{
    const float Near = .25f;
    static readonly (Key Key, Vector2 Way)[] keys = [(Key.Up, Vector2.UnitY), (Key.Down, -Vector2.UnitY), (Key.Left, -Vector2.UnitX), (Key.Right, Vector2.UnitX)];

    extension(PlayedGame game)
    {
        public ExploreMapObject Land => game.InLand<ExploreMapObject>();
        T InLand<T>() where T : class => game.Host.Services.Get<Scenes>().Find(IGameSceneManager.EXPLORE_SCENE)!.Services!.Get<T>();
        public ExplorePlayerController Wanderer => game.Shown<ExplorePlayerController>()!;

        public PlayedGame AwaitLand() => game.Until(() => game.Shown<ExploreMapScreen>() is not null && !game.Host.Services.Get<ILoadingProgressOverlay>().IsDisplaying(), "be in a land");

        /// Claims the errand's reward in the bar.
        public PlayedGame Claim() => game.Tap("NextMission").Settled();

        public PlayedGame Walk(Key key, double seconds)
        {
            game.Host.Keyboard.Hold(key, true);
            game.Host.Run(seconds);
            game.Host.Keyboard.Hold(key, false);
            return game;
        }

        /// Walks until the way is blocked, a dialog opens or the land is left.
        public PlayedGame WalkTo(string id)
        {
            var (land, story) = (game.Land, game.InLand<CharacterStoryDialogViewModel>());
            var goal = land.Zone.Ground.PlaceOf(land.Zone.Objects[id].At[0]);
            for (var frames = 60 * 60; frames > 0 && Hiker.NextTile(land, game.Wanderer.Place, goal) is { } next && game.Stack.IsEmpty && !story.ShouldDisplay; frames--)
            {
                game.Head(next - game.Wanderer.Place);
                game.Host.Run(seconds: 1 / 60.0);
                if (game.Shown<ExplorePlayerController>() is not { } walker || Vector2.Distance(walker.Place, goal) < Near || land.Find(id) is null) break;
            }
            game.Head(Vector2.Zero).Host.Run(seconds: .2);
            return game;
        }

        /// Holds the keys for this direction until the next call.
        public PlayedGame Head(Vector2 delta)
        {
            foreach (var (key, direction) in keys) game.Host.Keyboard.Hold(key, Vector2.Dot(delta, direction) > Near / 3);
            return game;
        }
    }
}
